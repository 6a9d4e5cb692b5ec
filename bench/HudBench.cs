/*
 * Measures logic plus painting twice on one level: first with all the HUD's screens present, then
 * after destroying those that are inactive. The destruction can't be undone within the run, which
 * fixes that order. Run switches on a button and an image beforehand, so that they count in both
 * measurements.
 */
using System.Diagnostics;
using Game;

namespace Bench;

/// <summary>A running frame with the whole HUD laid out and painted, while no number changes.</summary>
internal static class HudBench
{
    private const int Frames = 3001;

    private const string Level = """
        { "scene": {
            "Frame": { "from": "Levels/Frame", "children": { "End": { "at": [0, 0, 60] } } },
            "Ground": { "from": "Levels/Props/Ground", "at": [0, -1, 25], "scale": [40, 2, 80] },
            "Offer": { "from": "Offers/Card" }
        } }
        """;

    /// <param name="physicsStep">Nanoseconds.</param>
    public static void Run(double physicsStep)
    {
        Runtime.Reset();
        Resources.AddText("Bench/Hud", Level);
        FightBench.Begin("Bench/Hud");
        var hud = Scenes.FindComponent<UIManager>()!;
        hud.KillHostButton!.SetActive(true);
        hud.KillHostTimerImage!.Enabled = true;
        var paint = new UiPaint();
        var whole = Measure(paint);
        Table.Add(
            "a running frame with the whole HUD",
            whole.Nanoseconds,
            "a physics step of 300 bodies",
            physicsStep,
            null,
            whole.Bytes
        );

        // Destroying one canvas can take others nested in it along, so a later entry may already
        // be gone.
        foreach (var canvas in Scenes.FindComponents<Canvas>(includeInactive: true))
            if (!canvas.IsDestroyed && !canvas.SceneObject.ActiveInHierarchy)
                EngineObject.DestroyNow(canvas.SceneObject);
        Table.Add(
            "that frame",
            whole.Nanoseconds,
            "with the hidden screens destroyed",
            Measure(paint).Nanoseconds,
            1.1
        );
        // An error logged by then ends the benchmark with an exception, after both rows have been
        // added.
        if (Log.Errors.FirstOrDefault() is { } error)
            throw new InvalidOperationException(error);
        Runtime.Reset();
    }

    /// <summary>The median frame time, and the total bytes allocated by all frames.</summary>
    private static (double Nanoseconds, long Bytes) Measure(UiPaint paint)
    {
        // Two seconds of untimed frames give the JIT time to optimize and caches time to fill.
        for (var begin = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(begin).TotalSeconds < 2; )
            Frame(paint);
        var times = new double[Frames];
        // Taken after the array is created, so its 24 kB stay out of the total, which covers this
        // thread only.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            Frame(paint);
            times[i] = Stopwatch.GetElapsedTime(start).TotalNanoseconds;
        }
        var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        Array.Sort(times);
        // 3,001 samples have a true middle, index 1,500, with 1,500 on either side; a few slow
        // frames hardly move it.
        return (times[Frames / 2], bytes);
    }

    private static void Frame(UiPaint paint)
    {
        Runtime.Frame(1 / 60f);
        paint.PaintAll();
    }
}
