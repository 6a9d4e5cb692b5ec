using System.Diagnostics;

namespace Bench;

/// <summary>Mains with ticking states and a machine whose transitions don't hold, beside the simulation library's step for awake bodies.</summary>
internal static class MainBench
{
    private const int Mains = 200;
    private const int States = 10;
    private const int Transitions = 3;
    private const int Frames = 1000;
    private const int Restarts = 100;

    public static void Print(double physicsStep)
    {
        Runtime.Reset();
        var mains = new List<OrdynMain>();
        for (var i = 0; i < Mains; i++)
            mains.Add(Make());
        for (var i = 0; i < 300; i++)
            Runtime.Frame(0.02f);
        var times = new double[Frames];
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            var begun = Stopwatch.GetTimestamp();
            Runtime.Frame(0.02f);
            times[i] = Stopwatch.GetElapsedTime(begun).TotalMicroseconds;
        }
        var perFrame = (GC.GetAllocatedBytesForCurrentThread() - before) / Frames;
        Array.Sort(times);
        Console.WriteLine(
            $"frame of {Mains} mains with {States} states, a machine {times[Frames / 2], 8:F1} µs  {times[Frames / 2] / physicsStep:F2} times the physics step (below 0.33), {perFrame} B a frame (0)"
        );

        Restart(mains);
        before = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        Restart(mains);
        var changes = Restarts * Mains * (States + 2);
        Console.WriteLine(
            $"leaving and entering a state               {Stopwatch.GetElapsedTime(start).TotalNanoseconds / changes, 8:F1} ns, {(GC.GetAllocatedBytesForCurrentThread() - before) / changes} B (0)"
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

    private static OrdynMain Make()
    {
        var place = new SceneObject("main");
        var main = place.AddComponent<OrdynMain>();
        for (var i = 0; i < States; i++)
            place.AddComponent<Ticking>();
        place.AddComponent<Machine>();
        var running = place.AddComponent<GOMultiState>();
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
        private readonly StateField _rest = new();
        private int _asked;

        protected override StateField InitialState => _rest;

        protected override void OnRequireAddTransitions()
        {
            for (var i = 0; i < Transitions; i++)
                AddCallbackTransition(_rest, new StateField(), () => _asked++ < 0);
        }
    }
}
