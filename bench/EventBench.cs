using System.Diagnostics;

namespace Bench;

/// <summary>A channel against a plain event with the same listeners.</summary>
internal static class EventBench
{
    private const int Listeners = 10;
    private const int Raises = 2_000_000;
    private static int _heard;

    private static event Action? Plain;

    public static void Run()
    {
        Runtime.Reset();
        var channel = new EventSignalContainer();
        for (var i = 0; i < Listeners; i++)
        {
            var listener = new Listener();
            Plain += listener.Hear;
            channel.Register(listener.Hear);
        }
        var (plain, raised, bytes) = (double.MaxValue, double.MaxValue, 0L);
        for (var round = 0; round < 7; round++)
        {
            plain = Math.Min(plain, Measure(RaisePlain));
            bytes = GC.GetAllocatedBytesForCurrentThread();
            raised = Math.Min(raised, Measure(() => Raise(channel)));
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        }
        Table.Add("a channel raised, ten listeners", raised, "a C# event with the same", plain, 2, bytes / Raises);
    }

    private static double Measure(Action raiseAll)
    {
        var start = Stopwatch.GetTimestamp();
        raiseAll();
        return Stopwatch.GetElapsedTime(start).TotalNanoseconds / Raises;
    }

    private static void RaisePlain()
    {
        for (var i = 0; i < Raises; i++)
            Plain?.Invoke();
    }

    private static void Raise(EventSignalContainer channel)
    {
        for (var i = 0; i < Raises; i++)
            channel.Raise();
    }

    private sealed class Listener
    {
        public void Hear() => _heard++;
    }
}
