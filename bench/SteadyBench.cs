using System.Collections;

namespace Bench;

/// <summary>Steady-state costs: a thousand routines, tweens and subscriptions, none of which may allocate.</summary>
internal static class SteadyBench
{
    private const int Count = 1000;

    public static void Run()
    {
        Routines();
        TweenFrames();
        Subscriptions();
        Runtime.Reset();
    }

    private static void Routines()
    {
        Runtime.Reset();
        var owner = new SceneObject("owner").AddComponent<Owner>();
        var steps = new IEnumerator[Count];
        for (var i = 0; i < Count; i++)
        {
            owner.StartRoutine(owner.Steps());
            steps[i] = owner.Steps();
        }
        Comparison.Run(
            "a frame with 1,000 routines waiting for the next",
            static () => Runtime.Frame(0.001f),
            "1,000 iterators stepped by hand",
            () =>
            {
                foreach (var step in steps)
                    step.MoveNext();
            },
            1,
            limit: null
        );
    }

    private static void TweenFrames()
    {
        Runtime.Reset();
        var targets = new Transform[Count];
        for (var i = 0; i < Count; i++)
        {
            targets[i] = new SceneObject("target").Transform;
            Tweens.Move(targets[i], Vector3.One, 1e6f).Ease(Ease.Linear);
        }
        var (time, others) = (0f, new Transform[Count]);
        for (var i = 0; i < Count; i++)
            others[i] = new SceneObject("other").Transform;
        Comparison.Run(
            "a frame with 1,000 tweens",
            static () => Runtime.Frame(0.001f),
            "1,000 positions set by hand",
            () =>
            {
                time += 1e-6f;
                foreach (var other in others)
                    other.Position = Vector3.Lerp(Vector3.Zero, Vector3.One, time);
            },
            1,
            limit: null
        );
    }

    private static void Subscriptions()
    {
        var list = new CallbackList<Action>();
        Action? plain = null;
        var handlers = new Action[Count];
        for (var i = 0; i < Count; i++)
            handlers[i] = new Owner().Tick;
        Comparison.Run(
            "1,000 subscriptions made and dropped",
            () =>
            {
                foreach (var handler in handlers)
                    list.Add(handler);
                foreach (var handler in handlers)
                    list.Remove(handler);
            },
            "the same with a C# event",
            () =>
            {
                foreach (var handler in handlers)
                    plain += handler;
                foreach (var handler in handlers)
                    plain -= handler;
            },
            1,
            limit: 1
        );
    }

    private sealed class Owner : Component
    {
        private int _count;

        public void Tick() => _count++;

        public IEnumerator Steps()
        {
            while (true)
            {
                _count++;
                yield return null;
            }
        }
    }
}
