using System.Diagnostics;

namespace Bench;

/// <summary>Guards that look around: most see open ground, and every fourth has a wall and a crate in view.</summary>
internal static class ViewConeBench
{
    private const int Count = 40;
    private const int Frames = 2001;

    /// <param name="physicsStep">Nanoseconds.</param>
    public static void Run(double physicsStep)
    {
        Runtime.Reset();
        AddBox(new Vector3(Count * 10, -0.5f, 0), new Vector3(Count * 22, 1, 40));
        var cones = new VisualFieldOfView[Count];
        for (var i = 0; i < Count; i++)
            cones[i] = AddCone(new Vector3(i * 20, 0.07f, 0), isObstructed: i % 4 == 0);
        var (empty, _) = Measure(cones);
        foreach (var cone in cones)
            cone.BeginIfNot();
        // Warm up long enough for the JIT to optimize the sweep.
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 2; )
            Measure(cones);
        var (time, bytes) = Measure(cones);
        Table.Add(
            "40 view cones, 10 with something in range",
            time - empty,
            "a physics step of 300 bodies",
            physicsStep,
            0.25,
            bytes
        );
        Runtime.Reset();
    }

    private static (double Nanoseconds, long Bytes) Measure(VisualFieldOfView[] cones)
    {
        var times = new double[Frames];
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < Frames; frame++)
        {
            foreach (var cone in cones)
                cone.Transform.Rotation = MathUtil.Euler(0, 25 * MathF.Sin(frame / 40f), 0);
            var start = Stopwatch.GetTimestamp();
            Runtime.Frame(0.02f);
            times[frame] = Stopwatch.GetElapsedTime(start).TotalNanoseconds;
        }
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / Frames;
        Array.Sort(times);
        return (times[Frames / 2], bytes);
    }

    private static VisualFieldOfView AddCone(Vector3 position, bool isObstructed)
    {
        if (isObstructed)
        {
            AddBox(position + new Vector3(2, 1, 6), new Vector3(5, 2, 0.4f));
            AddBox(position + new Vector3(-1.5f, 0.4f, 4), Vector3.One);
        }
        var template = Resources.Load<SceneObject>("Characters/Senses/Cone")!;
        var cone = Instantiate(template, position, Quaternion.Identity).GetComponent<VisualFieldOfView>()!;
        (cone.ViewAngle, cone.ViewRadius, cone.ObstacleMask) = (90, 8, LayerMask.Of("Default"));
        return cone;
    }

    private static void AddBox(Vector3 position, Vector3 size)
    {
        var box = new SceneObject("box");
        box.Transform.Position = position;
        box.AddComponent<BoxCollider>().Size = size;
    }
}
