/*
 * Runs 200 mains that do almost nothing, to show what the framework around them costs. CreateMain
 * puts ten ticking states, a state machine and a GOMultiState on one object and ties the last to
 * the main's begin and stop events. After a warm-up, Run takes the median of 1,000 frames, then
 * times Restart, which stops and begins the same mains again.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>
/// Mains with ticking states and a state machine whose transitions never fire, compared with the physics library's
/// step.
/// </summary>
internal static class MainBench
{
    private const int Mains = 200;
    private const int States = 10;
    private const int Transitions = 3;
    private const int Frames = 1000;
    private const int Restarts = 100;

    public static void Run(double physicsStep)
    {
        Runtime.Reset();
        var mains = new List<OrdynMain>();
        for (var i = 0; i < Mains; i++)
            mains.Add(CreateMain());
        for (var i = 0; i < 300; i++)
            Runtime.Frame(0.02f);
        var times = new double[Frames];
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            var frameStart = Stopwatch.GetTimestamp();
            Runtime.Frame(0.02f);
            times[i] = Stopwatch.GetElapsedTime(frameStart).TotalMicroseconds;
        }
        // Whole division: fewer than 1,000 bytes over all the frames show as 0.
        var perFrame = (GC.GetAllocatedBytesForCurrentThread() - before) / Frames;
        Array.Sort(times);
        Table.Add(
            "a frame of 200 mains with 10 states and a machine",
            times[Frames / 2] * 1e3,
            "the library's step for 300 bodies",
            physicsStep,
            0.33,
            perFrame
        );

        // An untimed pass first, so that one-time work and allocations don't count.
        Restart(mains);
        before = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        Restart(mains);
        // 100 * 200 * 12 = 240,000 changes. The bytes are divided by this but the time only by
        // Restarts, so the time is that of restarting all 200 mains once.
        var changes = Restarts * Mains * (States + 2);
        Table.Add(
            "leaving and entering all of their states",
            Stopwatch.GetElapsedTime(start).TotalNanoseconds / Restarts,
            "the same step",
            physicsStep,
            1,
            (GC.GetAllocatedBytesForCurrentThread() - before) / changes
        );
        Runtime.Reset();
    }

    private static void Restart(List<OrdynMain> mains)
    {
        for (var i = 0; i < Restarts; i++)
            foreach (var main in mains)
            {
                main.StopIfNot();
                main.BeginIfNot();
            }
    }

    private static OrdynMain CreateMain()
    {
        var owner = new SceneObject("main");
        var main = owner.AddComponent<OrdynMain>();
        for (var i = 0; i < States; i++)
            owner.AddComponent<Ticking>();
        owner.AddComponent<Machine>();
        var running = owner.AddComponent<GOMultiState>();
        // Attached before BeginIfNot below, or the first begin would pass without entering the
        // states.
        main.onMainBegin += running.CheckoutEnter;
        main.onMainStop += _ => running.CheckoutExit();
        running.Initialize(null);
        main.InitializeIfNot();
        main.BeginIfNot();
        return main;
    }

    private sealed class Ticking : UpdatedMonoStateComponent
    {
        private int _ticks;

        public Ticking() => _fixedUpdateEnabled = _lateUpdateEnabled = false;

        protected override void OnUpdate() => _ticks++;
    }

    private sealed class Machine : MoldedStateMachineComponent
    {
        private readonly StateField _idle = new();
        private int _checks;

        protected override StateField InitialState => _idle;

        protected override void OnRequireAddTransitions()
        {
            // _checks counts up from 0, so the test is false and the machine stays in _idle, yet
            // each callback runs real code. Only a wrap past 2,147,483,647 could make it true.
            for (var i = 0; i < Transitions; i++)
                AddCallbackTransition(_idle, new StateField(), () => _checks++ < 0);
        }
    }
}
