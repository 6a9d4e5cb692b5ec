using Game;

namespace Bench;

/// <summary>Twenty crates of ten shards each that break at once.</summary>
internal static class ShardBench
{
    private const int Crates = 20;
    private const int Frames = 60;
    private const int Rounds = 12;

    /// <param name="physicsStep">Nanoseconds.</param>
    public static void Run(double physicsStep)
    {
        var rounds = Enumerable.Range(0, Rounds).Select(_ => Measure()).ToList();
        var best = rounds.MinBy(round => round.Nanoseconds);
        Table.Add("a frame in which 200 shards fly", best.Nanoseconds, "a physics step of 300 bodies", physicsStep, 2);
        Table.Note($"In the second after the break, the shards allocate {best.Bytes} bytes a frame.");
        Runtime.Reset();
    }

    /// <summary>The mean of the second after the break, in which the shards fly, land and tumble.</summary>
    private static (double Nanoseconds, long Bytes) Measure()
    {
        Runtime.Reset();
        Resources.AddText("Bench/Shards", Yard());
        FightBench.Begin("Bench/Shards");
        foreach (var crate in Scenes.FindComponents<RQBreakableObjectState>())
            RQAttributes.GetHealth(crate.Main).SetCurrentMinimum();
        var shards = Scenes.FindComponents<Rigidbody>().Count(body => body.SceneObject.Layer == Layers.Named("Debris"));
        if (shards != 200 || Log.Errors.Any())
            throw new InvalidOperationException($"{shards} shards fly. {Log.Errors.FirstOrDefault()}");

        var (time, before) = (0d, GC.GetAllocatedBytesForCurrentThread());
        for (var frame = 0; frame < Frames; frame++)
            time += FightBench.TimeFrame();
        return (time / Frames, (GC.GetAllocatedBytesForCurrentThread() - before) / Frames);
    }

    private static string Yard()
    {
        var crates = Enumerable
            .Range(0, Crates)
            .Select(i =>
                $$""" "Crate{{i}}": { "from": "Obstacles/Crate", "at": [{{i % 5 * 2 - 4}}, 0, {{6 + i / 5 * 2}}] } """
            );
        return $$"""
            { "scene": {
                "Frame": { "from": "Levels/Frame", "children": { "End": { "at": [0, 0, 50] } } },
                "Ground": { "from": "Levels/Props/Ground", "at": [0, -1, 20], "scale": [60, 2, 70] },
                {{string.Join(",", crates)}}
            } }
            """;
    }
}
