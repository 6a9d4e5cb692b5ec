/*
 * Times NavGrid.Scan, and then frames in which agents walk to random points on a generated course.
 * Each measurement calls BuildCourse, which resets the runtime and leaves the scan to its caller.
 * The agents are moved by hand: after each frame, MeasureSteps adds their velocity to their
 * position and gives new destinations to those that have arrived.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>Scanning a long course, and agents that follow paths over it while avoiding each other.</summary>
internal static class NavigationBench
{
    private const string Reference = "a physics step of 300 bodies";
    private const int Steps = 1000;

    /// <param name="physicsStep">Nanoseconds.</param>
    public static void Run(double physicsStep)
    {
        Table.Add("scan of 200 x 30 m with 500 colliders", MeasureScan(), Reference, physicsStep, 20);
        var (few, fewBytes) = MeasureAgents(40);
        var (many, manyBytes) = MeasureAgents(160);
        Table.Add("a step of 40 path agents", few, Reference, physicsStep, 0.25, fewBytes);
        // The 40 agents are the yardstick here: with four times as many, a cost that grows evenly
        // gives 4, below the limit of 5.
        Table.Add("a step of 160 path agents", many, "a step of 40", few, 5, manyBytes);
        Runtime.Reset();
    }

    private static double MeasureScan()
    {
        var grid = BuildCourse();
        var times = new double[101];
        for (var i = 0; i < times.Length; i++)
        {
            var start = Stopwatch.GetTimestamp();
            grid.Scan();
            times[i] = Stopwatch.GetElapsedTime(start).TotalNanoseconds;
        }
        Array.Sort(times);
        return times[times.Length / 2];
    }

    /// <summary>
    /// The mean, since path requests are spread unevenly over the steps. Times whole frames that run only navigation.
    /// </summary>
    private static (double Nanoseconds, long Bytes) MeasureAgents(int count)
    {
        BuildCourse().Scan();
        var agents = new PathfindingCalculatorLite[count];
        for (var i = 0; i < count; i++)
            agents[i] = CreateAgent(i);
        // Warm up long enough for the JIT to optimize everything.
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 2; )
            MeasureSteps(agents);
        var paths = 0;
        foreach (var agent in agents)
            agent.onPathComplete += () => paths++;
        var (time, bytes) = MeasureSteps(agents);
        // An agent is due a path every 0.5 s, which is 25 steps of 0.02 s. For 40 agents that
        // makes 40 * 1000 / 25 = 1,600 paths, of which at least 90%, or 1,440, must arrive. The
        // handlers were added after the warm-up, so its paths don't count.
        if (paths < count * Steps / 25 * 0.9)
            throw new InvalidOperationException($"Only {paths} paths arrived: the searches don't keep up.");
        return (time, bytes);
    }

    private static (double Nanoseconds, long Bytes) MeasureSteps(PathfindingCalculatorLite[] agents)
    {
        // The time covers Runtime.Frame alone, while the bytes also include moving the agents.
        var (time, before) = (0d, GC.GetAllocatedBytesForCurrentThread());
        for (var step = 0; step < Steps; step++)
        {
            var start = Stopwatch.GetTimestamp();
            Runtime.Frame(0.02f);
            time += Stopwatch.GetElapsedTime(start).TotalNanoseconds;
            foreach (var agent in agents)
            {
                agent.MovementTransform!.Position += agent.velocity * 0.02f;
                // Looked at every 25 steps, so an agent that has arrived can wait up to half a
                // second for its next destination.
                if (agent.reachedEndOfPath && agent.remainingDistance < 1 && step % 25 == 0)
                    agent.destination = PointNear(agent.position.Z);
            }
        }
        return (time / Steps, (GC.GetAllocatedBytesForCurrentThread() - before) / Steps);
    }

    private static PathfindingCalculatorLite CreateAgent(int index)
    {
        var owner = new SceneObject("agent");
        // Groups of 40, each on its own section of the course.
        owner.Transform.Position = PointNear(index / 40 * 45 - 70);
        var agent = new PathfindingCalculatorLite
        {
            MovementTransform = owner.Transform,
            Seeker = owner.AddComponent<Seeker>(),
            RVOController = owner.AddComponent<AvoidanceController>(),
            MaxSpeed = 3.2f,
            InterpolatorWaypointDistance = 0.4f,
            NonSlowdownClampFactor = 6,
            destination = PointNear(owner.Transform.Position.Z),
        };
        agent.PathTimer.Duration = 0.5f;
        agent.CheckoutStart();
        return agent;
    }

    /// <summary>
    /// Keeps points 2 m inside the edges of the ground, which reaches 15 m either way in x and 100
    /// m in z. Without the clamp, agents sent on from point to point could leave it at the ends.
    /// </summary>
    private static Vector3 PointNear(float z) =>
        new(Rng.Range(-13f, 13f), 0, Math.Clamp(z + Rng.Range(-15f, 15f), -98, 98));

    private static NavGrid BuildCourse()
    {
        Runtime.Reset();
        AddBox(new(0, -0.5f, 0), new(30, 1, 200), 0);
        // Starts at 1 because the ground is the first of the 500 colliders. Being 1.5 m high and
        // centred on 0.75, the boxes stand on its top at y = 0.
        for (var i = 1; i < 500; i++)
            AddBox(
                new(Rng.Range(-15f, 15f), 0.75f, Rng.Range(-100f, 100f)),
                new(Rng.Range(0.4f, 2.5f), 1.5f, Rng.Range(0.3f, 1f)),
                Rng.Range(0f, 180f)
            );
        return new SceneObject("grid").AddComponent<NavGrid>();
    }

    private static void AddBox(Vector3 position, Vector3 size, float yaw)
    {
        var box = new SceneObject("box");
        box.Transform.SetPositionAndRotation(position, MathUtil.Euler(0, yaw, 0));
        box.AddComponent<BoxCollider>().Size = size;
    }
}
