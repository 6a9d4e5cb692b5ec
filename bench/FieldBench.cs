using System.Diagnostics;

namespace Bench;

/// <summary>A resolved variable field against a property called through an interface with two implementations.</summary>
internal static class FieldBench
{
    private const int Reads = 20_000_000;

    private interface IHolder
    {
        float Value { get; }
    }

    public static void Run()
    {
        Runtime.Reset();
        IHolder[] holders = [new First(), new Second()];
        var plain = Measure(() => Read(holders), out _);
        var number = Resolved<floatCVK, float>(new(), 1);
        Add("a resolved variable field read, a number", () => Read(number), plain);
        var text = Resolved<stringCVK, string>(new(), "one");
        Add("a resolved variable field read, an object", () => Read(text), plain);
    }

    private static void Add(string name, Func<float> readAll, double plain)
    {
        var read = Measure(readAll, out var bytes);
        Table.Add(name, read, "a property through an interface", plain, 2, bytes);
    }

    private static VarField<TKey, T> Resolved<TKey, T>(TKey key, T value)
        where TKey : CustomVariableKey<T>
    {
        var field = new VarField<TKey, T>(VariableFieldOptions.CanBeAddedAtRuntime) { Key = key };
        field.Get(new ScriptableVariableBlackboard());
        field.Value = value;
        return field;
    }

    private static double Measure(Func<float> readAll, out long bytes)
    {
        var (best, before) = (double.MaxValue, 0L);
        for (var round = 0; round < 7; round++)
        {
            before = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            readAll();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalNanoseconds / Reads);
        }
        bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / Reads;
        return best;
    }

    private static float Read(IHolder[] holders)
    {
        var sum = 0;
        for (var i = 0; i < Reads; i++)
            if (holders[i & 1].Value > 0)
                sum++;
        return sum;
    }

    private static float Read(VarField<floatCVK, float> field)
    {
        var sum = 0;
        for (var i = 0; i < Reads; i++)
            if (field.Value > 0)
                sum++;
        return sum;
    }

    private static float Read(VarField<stringCVK, string> field)
    {
        var sum = 0;
        for (var i = 0; i < Reads; i++)
            sum += field.Value.Length;
        return sum;
    }

    private sealed class First : IHolder
    {
        public float Value { get; set; } = 1;
    }

    private sealed class Second : IHolder
    {
        public float Value { get; set; } = 2;
    }
}
