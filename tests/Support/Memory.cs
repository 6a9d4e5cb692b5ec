namespace Tests;

internal static class Memory
{
    /// <summary>The bytes that work takes whenever it is done so many times. What it took only once, as while a method was compiled anew, doesn't count.</summary>
    public static long AllocatedBy(int times, Action work)
    {
        var least = long.MaxValue;
        for (var round = 0; round < 3 && least > 0; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < times; i++)
                work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
