using System.Collections;
using System.Diagnostics;

namespace Bench;

/// <summary>Many routines that wait for the next frame, against stepping their iterators by hand.</summary>
internal static class RoutineBench
{
    private const int Routines = 1000;
    private const int Frames = 2000;

    public static void Print()
    {
        Runtime.Reset();
        var owner = new SceneObject("owner").AddComponent<Owner>();
        var steps = new IEnumerator[Routines];
        for (var i = 0; i < Routines; i++)
        {
            owner.StartRoutine(owner.Count());
            steps[i] = owner.Count();
        }
        var (byHand, _) = Measure(() =>
        {
            foreach (var step in steps)
                step.MoveNext();
        });
        var (frame, bytes) = Measure(() => Runtime.Frame(0.016f));
        Console.WriteLine($"1,000 iterators stepped by hand       {byHand, 8:F1} µs");
        Console.WriteLine(
            $"a frame with 1,000 waiting routines   {frame, 8:F1} µs  {bytes / Frames} bytes a frame (at most 0)"
        );
        Runtime.Reset();
    }

    private static (double Microseconds, long Bytes) Measure(Action run)
    {
        for (var i = 0; i < Frames; i++)
            run();
        var times = new double[Frames];
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            run();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Array.Sort(times);
        return (times[Frames / 10], bytes);
    }

    private sealed class Owner : Component
    {
        private int _count;

        public IEnumerator Count()
        {
            while (true)
            {
                _count++;
                yield return null;
            }
        }
    }
}
