using System.Diagnostics;

namespace Bench;

internal static class Comparison
{
    private const int Samples = 2001;

    /// <summary>Takes turns, so that both see the same machine, and prints the medians.</summary>
    public static void Print(string name, Action what, string otherName, Action other, int uses, double limit)
    {
        var (times, otherTimes) = (new double[Samples], new double[Samples]);
        // Long enough for the compiler to have optimised both.
        for (var begin = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(begin).TotalSeconds < 1; )
        {
            what();
            other();
        }
        long bytes = 0;
        for (var i = 0; i < Samples; i++)
        {
            var start = Stopwatch.GetTimestamp();
            what();
            var middle = Stopwatch.GetTimestamp();
            var before = GC.GetAllocatedBytesForCurrentThread();
            other();
            var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            var end = Stopwatch.GetTimestamp();
            times[i] = Stopwatch.GetElapsedTime(start, middle).TotalNanoseconds / uses;
            otherTimes[i] = Stopwatch.GetElapsedTime(middle, end).TotalNanoseconds / uses;
            bytes += allocated;
        }
        Array.Sort(times);
        Array.Sort(otherTimes);
        var (median, otherMedian) = (times[Samples / 2], otherTimes[Samples / 2]);
        Console.WriteLine($"{name, -44} {median, 8:F1} ns");
        Console.WriteLine(
            $"{otherName, -44} {otherMedian, 8:F1} ns  {otherMedian / median:F2} times (at most {limit}), {bytes / Samples} bytes allocated"
        );
    }
}
