using System.Diagnostics;

namespace Bench;

/// <summary>Runs two actions alternately, so that both see the same machine load, and compares their medians.</summary>
internal static class Comparison
{
    /// <param name="uses">How many operations one call performs.</param>
    /// <param name="allocates">Whether our action may allocate.</param>
    /// <returns>Both medians, in nanoseconds.</returns>
    public static (double Ours, double Beside) Run(
        string name,
        Action ours,
        string besideName,
        Action beside,
        int uses,
        double? limit,
        bool allocates = false,
        int samples = 2001
    )
    {
        var (times, otherTimes) = (new double[samples], new double[samples]);
        // Warm up long enough for the JIT to optimize both.
        for (var begin = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(begin).TotalSeconds < 1; )
        {
            beside();
            ours();
        }
        long bytes = 0;
        for (var i = 0; i < samples; i++)
        {
            var start = Stopwatch.GetTimestamp();
            beside();
            var middle = Stopwatch.GetTimestamp();
            var before = GC.GetAllocatedBytesForCurrentThread();
            ours();
            var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            var end = Stopwatch.GetTimestamp();
            otherTimes[i] = Stopwatch.GetElapsedTime(start, middle).TotalNanoseconds / uses;
            times[i] = Stopwatch.GetElapsedTime(middle, end).TotalNanoseconds / uses;
            bytes += allocated;
        }
        Array.Sort(times);
        Array.Sort(otherTimes);
        Table.Add(
            name,
            times[samples / 2],
            besideName,
            otherTimes[samples / 2],
            limit,
            allocates ? null : bytes / samples
        );
        return (times[samples / 2], otherTimes[samples / 2]);
    }
}
