namespace Tests;

internal static class Memory
{
    /// <summary>
    /// The bytes allocated by running the action the given number of times. It takes the minimum of up to three rounds,
    /// so one-time allocations such as JIT compilation don't count.
    /// </summary>
    public static long AllocatedBy(int times, Action action)
    {
        var minimum = long.MaxValue;
        for (var round = 0; round < 3 && minimum > 0; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < times; i++)
                action();
            minimum = Math.Min(minimum, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return minimum;
    }
}
