/*
 * Times two engine services against the plainest code with the same effect. Run resets the runtime
 * once, then each half builds its own objects and hands two delegates to Comparison.Run. The
 * listeners only raise the shared _calls counter, so their own work stays small beside the cost of
 * reaching them.
 */
namespace Bench;

/// <summary>The overhead of pooling over toggling an object, and of the static updater over a C# event.</summary>
internal static class FoundationBench
{
    private const int Uses = 100;
    private const int Listeners = 1000;

    private static int _calls;

    public static void Run()
    {
        Runtime.Reset();
        Pooling();
        Raising();
    }

    private static void Pooling()
    {
        var pool = new SceneObjectPool();
        pool.Initialize(new SceneObject("Pool").Transform, Template(), [], 1);
        var item = pool.Retrieve()!;
        Comparison.Run(
            "returning an object to its pool and retrieving it",
            () =>
            {
                // Each round must end as it began, with the object active and out of the pool. The
                // result of Retrieve is dropped: the loop counts on getting back the item it has
                // just returned.
                for (var i = 0; i < Uses; i++)
                {
                    pool.Return(item);
                    pool.Retrieve();
                }
            },
            "switching it off and on",
            () =>
            {
                for (var i = 0; i < Uses; i++)
                {
                    item.SetActive(false);
                    item.SetActive(true);
                }
            },
            Uses,
            2
        );
    }

    private static void Raising()
    {
        Action? plain = null;
        IFrameTick updater = new SceneObject().AddComponent<StaticUpdater>();
        for (var i = 0; i < Listeners; i++)
        {
            // A new listener per turn gives each of the 1,000 delegates its own target. Both sides
            // get the same ones, so only the way of calling them differs.
            var listener = new Listener();
            plain += listener.Call;
            StaticUpdater.onUpdate += listener.Call;
        }
        Comparison.Run(
            "the static updater with 1,000 listeners",
            updater.FrameTick,
            "a C# event with the same",
            plain!,
            1,
            3
        );
    }

    private static SceneObject Template()
    {
        var model = new SceneObject("Arrow");
        model.AddComponent<GOPoolMember>();
        model.AddComponent<Flight>();
        return model;
    }

    private sealed class Listener
    {
        public void Call() => _calls++;
    }

    private sealed class Flight : Component, IFrameTick
    {
        public void FrameTick() => _calls++;
    }
}
