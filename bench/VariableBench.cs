using System.Diagnostics;
using R3;

namespace Bench;

/// <summary>A write of a new value with one listener against the same write to R3's ReactiveProperty.</summary>
internal static class VariableBench
{
    private const int Writes = 200_000;
    private const int Rounds = 101;

    private static float _heard;

    public static void Run()
    {
        var variable = new FloatVariable();
        variable.onVariableValueChanged += Hear;
        var property = new ReactiveProperty<float>();
        using var subscription = property.Subscribe(Hear);

        var (ours, theirs) = (new double[Rounds], new double[Rounds]);
        var bytes = 0L;
        for (var round = 0; round < Rounds; round++)
        {
            theirs[round] = Measure(new PropertyWrite(property), out _);
            ours[round] = Measure(new VariableWrite(variable), out bytes);
        }
        Array.Sort(ours);
        Array.Sort(theirs);
        var (mine, other) = (ours[Rounds / 2], theirs[Rounds / 2]);
        Table.Add("a variable written, one listener", mine, "an R3 property written, one listener", other, 1.5, bytes);
    }

    private static double Measure<T>(T target, out long bytes)
        where T : struct, IWrite
    {
        bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Writes; i++)
            target.Write(i);
        var elapsed = Stopwatch.GetElapsedTime(start).TotalNanoseconds / Writes;
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        return elapsed;
    }

    private static void Hear(float value) => _heard += value;

    private interface IWrite
    {
        void Write(float value);
    }

    private readonly struct PropertyWrite(ReactiveProperty<float> target) : IWrite
    {
        public void Write(float value) => target.Value = value;
    }

    private readonly struct VariableWrite(FloatVariable target) : IWrite
    {
        public void Write(float value) => target.Value = value;
    }
}
