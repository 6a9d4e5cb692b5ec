using System.Diagnostics;

namespace Bench;

/// <summary>What pooling adds to switching an object, and what the static updater adds to a C# event.</summary>
internal static class FoundationBench
{
    private const int Samples = 2001;
    private const int Uses = 100;
    private const int Listeners = 1000;

    private static int _calls;

    public static void Print()
    {
        Runtime.Reset();
        Pooling();
        Raising();
    }

    private static void Pooling()
    {
        var pool = new SceneObjectPool();
        pool.Initialize(new SceneObject("Pool").Transform, Template(), [], 1);
        var item = pool.Retrieve()!;
        Compare(
            "switching an object off and on",
            () =>
            {
                for (var i = 0; i < Uses; i++)
                {
                    item.SetActive(false);
                    item.SetActive(true);
                }
            },
            "returning it to its pool and retrieving it",
            () =>
            {
                for (var i = 0; i < Uses; i++)
                {
                    pool.Return(item);
                    pool.Retrieve();
                }
            },
            Uses,
            2
        );
    }

    private static void Raising()
    {
        Action? plain = null;
        IFrameTick updater = new SceneObject().AddComponent<StaticUpdater>();
        for (var i = 0; i < Listeners; i++)
        {
            var listener = new Listener();
            plain += listener.Call;
            StaticUpdater.onUpdate += listener.Call;
        }
        Compare(
            $"a C# event with {Listeners} listeners",
            plain!,
            "the static updater with the same",
            updater.FrameTick,
            1,
            3
        );
    }

    /// <summary>Takes turns, so that both see the same machine, and prints the medians.</summary>
    private static void Compare(string name, Action what, string otherName, Action other, int uses, double limit)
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
        Console.WriteLine($"{name, -44} {median, 8:F0} ns");
        Console.WriteLine(
            $"{otherName, -44} {otherMedian, 8:F0} ns  {otherMedian / median:F2} times (at most {limit}), {bytes} bytes allocated"
        );
    }

    private static SceneObject Template()
    {
        var model = new SceneObject("Arrow");
        model.AddComponent<GOPoolMember>();
        model.AddComponent<Flight>();
        return model;
    }

    private sealed class Listener
    {
        public void Call() => _calls++;
    }

    private sealed class Flight : Component, IFrameTick
    {
        public void FrameTick() => _calls++;
    }
}
