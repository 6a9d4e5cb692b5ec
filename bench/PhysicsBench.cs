/*
 * Splits each frame into the library's step, timed between PreStep and PostStep, and the rest,
 * which is the engine's share. Build fills the world with stacked boxes, trigger zones and plain
 * listeners; it resets the runtime, so it comes before the handlers are attached. The handlers
 * pass their numbers to Run through captured locals, and Run reports the median of each part.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>
/// The engine's overhead in a frame with one physics step, compared with the physics library's own step.
/// </summary>
internal static class PhysicsBench
{
    private const int Bodies = 300;
    private const int Triggers = 50;
    private const int Listeners = 1000;
    private const int Frames = 1000;

    private static int _received;

    /// <returns>The library's own step in nanoseconds, for others to compare with.</returns>
    public static double Run()
    {
        Build();
        var start = 0L;
        var stepTime = 0d;
        // Boxes at rest could otherwise fall asleep, and the step would get cheaper during the
        // run.
        PhysicsWorld.Simulation.AllowDeactivation = false;
        PhysicsWorld.Simulation.PreStep += _ => start = Stopwatch.GetTimestamp();
        PhysicsWorld.Simulation.PostStep += _ => stepTime = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
        for (var i = 0; i < 300; i++)
            Runtime.Frame(0.02f);
        var (overhead, library) = (new double[Frames], new double[Frames]);
        long bytes = 0;
        // Subtracts the count before a step and adds it after, so bytes gains what the step
        // allocated: -1,000 and +1,200 give 200. Attached after the warm-up, to cover the same
        // frames as the total below.
        PhysicsWorld.Simulation.PreStep += _ => bytes -= GC.GetAllocatedBytesForCurrentThread();
        PhysicsWorld.Simulation.PostStep += _ => bytes += GC.GetAllocatedBytesForCurrentThread();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            var frameStart = Stopwatch.GetTimestamp();
            Runtime.Frame(0.02f);
            library[i] = stepTime;
            // Right only with one step per frame: a second would overwrite stepTime, and the first
            // would count as overhead.
            overhead[i] = Stopwatch.GetElapsedTime(frameStart).TotalMicroseconds - stepTime;
        }
        var ours = GC.GetAllocatedBytesForCurrentThread() - before - bytes;
        Array.Sort(overhead);
        Array.Sort(library);
        if (_received < Frames)
            throw new InvalidOperationException("No contact was recorded");
        Table.Add(
            "a frame: 1,000 listeners, 300 bodies, 50 triggers",
            overhead[Frames / 2] * 1e3,
            "the simulation library's own step in it",
            library[Frames / 2] * 1e3,
            1,
            ours / Frames
        );
        Runtime.Reset();
        return library[Frames / 2] * 1e3;
    }

    private static void Build()
    {
        Runtime.Reset();
        var ground = new SceneObject("ground");
        ground.Transform.Position = new Vector3(0, -0.5f, 0);
        ground.AddComponent<BoxCollider>().Size = new Vector3(100, 1, 100);
        for (var i = 0; i < Bodies; i++)
        {
            var box = new SceneObject("box");
            // Layers of 10 x 10: box 237 is in column 7, layer 2 and row 3, at (7.7, 2.6, 3.3).
            // The divisions are whole because they come before the float factors.
            box.Transform.Position = new Vector3(i % 10 * 1.1f, 0.5f + i / 100 * 1.05f, i / 10 % 10 * 1.1f);
            box.AddComponent<BoxCollider>();
            box.AddComponent<Rigidbody>().Interpolates = i % 2 == 0;
            box.AddComponent<Subscriber>();
        }
        for (var i = 0; i < Triggers; i++)
        {
            var zone = new SceneObject("zone");
            // Ten zones to a row, on every second row of boxes and at a height between the centres
            // of the two lowest layers: zone 23 is at (3.3, 1, 4.4).
            zone.Transform.Position = new Vector3(i % 10 * 1.1f, 1, i / 10 * 2.2f);
            zone.AddComponent<BoxCollider>().IsTrigger = true;
            zone.AddComponent<Subscriber>();
        }
        for (var i = 0; i < Listeners; i++)
            new SceneObject("listener").AddComponent<Listener>();
    }

    private sealed class Listener : Component, IFrameTick, IStepTick
    {
        private int _ticks;

        public void FrameTick() => _ticks++;

        public void StepTick() => _ticks++;
    }

    /// <summary>
    /// All 350 of these raise the one static _received, from which Run sees whether contacts arrive
    /// at all.
    /// </summary>
    private sealed class Subscriber : Component, ITriggerEnter, ITriggerStay, ITriggerExit, ICollisionEnter
    {
        public void TriggerEnter(Contact contact) => _received++;

        public void TriggerStay(Contact contact) => _received++;

        public void TriggerExit(Contact contact) => _received++;

        public void CollisionEnter(Contact contact) => _received++;
    }
}
