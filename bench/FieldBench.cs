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

    public static void Print()
    {
        Runtime.Reset();
        var key = new floatCVK();
        var field = new VarField<floatCVK, float>(VariableFieldOptions.CanBeAddedAtRuntime) { Key = key };
        field.Get(new ScriptableVariableBlackboard());
        field.Value = 1;
        IHolder[] holders = [new First(), new Second()];
        var (plain, read, bytes) = (double.MaxValue, double.MaxValue, 0L);
        for (var round = 0; round < 7; round++)
        {
            plain = Math.Min(plain, Measure(() => Read(holders)));
            bytes = GC.GetAllocatedBytesForCurrentThread();
            read = Math.Min(read, Measure(() => Read(field)));
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        }
        Console.WriteLine($"property through an interface         {plain, 8:F2} ns");
        Console.WriteLine(
            $"resolved variable field               {read, 8:F2} ns  {bytes / Reads, 6} B  {read / plain:F2} times (at most 2)"
        );
    }

    private static double Measure(Func<float> readAll)
    {
        var start = Stopwatch.GetTimestamp();
        readAll();
        return Stopwatch.GetElapsedTime(start).TotalNanoseconds / Reads;
    }

    private static float Read(IHolder[] holders)
    {
        var sum = 0f;
        for (var i = 0; i < Reads; i++)
            sum += holders[i & 1].Value;
        return sum;
    }

    private static float Read(VarField<floatCVK, float> field)
    {
        var sum = 0f;
        for (var i = 0; i < Reads; i++)
            sum += field.Value;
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
