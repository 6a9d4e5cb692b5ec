/*
 * Times reads of variable fields that have already been looked up, once for a number and once for
 * a string. Run prepares two fields of each kind through Resolved and compares both kinds with the
 * same local function, Plain, which reads a float through IHolder. All loops alternate between two
 * instances by the lowest bit of the counter.
 */
namespace Bench;

/// <summary>
/// Compares a resolved variable field with a property called through an interface with two implementations.
/// </summary>
internal static class FieldBench
{
    private const int Reads = 10_000;

    private static int _sum;

    private interface IHolder
    {
        float Value { get; }
    }

    public static void Run()
    {
        Runtime.Reset();
        // Two classes behind one interface keep the JIT from treating the call as if it had a
        // single target.
        IHolder[] holders = [new First(), new Second()];
        void Plain()
        {
            for (var i = 0; i < Reads; i++)
                if (holders[i & 1].Value > 0)
                    _sum++;
        }
        const string Beside = "a property through an interface";
        VarField<floatCVK, float>[] numbers = [Resolved(new floatCVK(), 1f), Resolved(new floatCVK(), 2f)];
        Comparison.Run(
            "a resolved variable field read, a number",
            () =>
            {
                for (var i = 0; i < Reads; i++)
                    if (numbers[i & 1].Value > 0)
                        _sum++;
            },
            Beside,
            Plain,
            Reads,
            2
        );
        VarField<stringCVK, string>[] texts = [Resolved(new stringCVK(), "one"), Resolved(new stringCVK(), "two")];
        Comparison.Run(
            "a resolved variable field read, an object",
            () =>
            {
                for (var i = 0; i < Reads; i++)
                    _sum += texts[i & 1].Value.Length;
            },
            Beside,
            Plain,
            Reads,
            2
        );
    }

    private static VarField<TKey, T> Resolved<TKey, T>(TKey key, T value)
        where TKey : CustomVariableKey<T>
    {
        var field = new VarField<TKey, T>(VariableFieldOptions.CanBeAddedAtRuntime) { Key = key };
        // Looks the key up before the timing begins, so the loops measure reads of a resolved
        // field and not its first lookup.
        field.Get(new ScriptableVariableBlackboard());
        field.Value = value;
        return field;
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
