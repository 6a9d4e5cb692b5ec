/*
 * Reports what animating a crowd adds to a frame, by timing the same loop with and without the
 * characters. Run takes the median of an empty scene from Measure, adds the characters through
 * CreatePerson, measures again and subtracts the first median. The scene is state shared through
 * Runtime, so the empty measurement has to come before the first character exists.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>Characters that blend walking and running on one layer and hold a gun on another.</summary>
internal static class AnimationBench
{
    private const int People = 40;
    private const int Frames = 2000;

    /// <param name="physicsStep">Nanoseconds.</param>
    public static void Run(double physicsStep)
    {
        Runtime.Reset();
        var (empty, _) = Measure();
        for (var i = 0; i < People; i++)
            CreatePerson(i);
        // The result is dropped: these 2000 frames are a warm-up that keeps one-time costs out of
        // the next measurement.
        Measure();
        var (time, bytes) = Measure();
        Table.Add(
            "a frame of 40 animated people, two layers each",
            time - empty,
            "a physics step of 300 bodies",
            physicsStep,
            0.35,
            bytes
        );
        Runtime.Reset();
    }

    private static void CreatePerson(int index)
    {
        var player = EngineObject
            .Instantiate(Resources.Load<SceneObject>("Characters/Guard")!)
            .GetComponent<Animator>()!;
        var locomotion = Resources
            .Load<ClipsterPlayDataSetup>("Characters/Locomotion/Grounded")!
            .CreatePlayDataInstance();
        locomotion.PlayOnClipster(player);
        // Runs from 2 for index 0 to 3.95 for index 39, so no two characters get the same blend
        // value.
        locomotion.FloatParameter = 2 + index * 0.05f;
        player.Layers[1].Mask = Resources.Load<BoneMask>("Characters/Locomotion/UpperBodyMask");
        player.Layers[1].Play(Resources.Load<ClipsterPlayDataSetup>("Characters/Locomotion/HoldGun")!.AssetTransition);
    }

    /// <summary>The median frame time, and the bytes allocated per frame.</summary>
    private static (double Nanoseconds, long Bytes) Measure()
    {
        var times = new double[Frames];
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            Runtime.Frame(1 / 60f);
            times[i] = Stopwatch.GetElapsedTime(start).TotalNanoseconds;
        }
        // Integer division: a total of up to 1999 bytes over the 2000 frames counts as 0. The
        // array of times is allocated before the counter is first read, so it is left out.
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / Frames;
        Array.Sort(times);
        return (times[Frames / 2], bytes);
    }
}
