using R3;

namespace Bench;

/// <summary>Compares writing a variable that has one listener with the same write to R3's ReactiveProperty.</summary>
internal static class VariableBench
{
    private const int Writes = 10_000;

    private static float _received;

    public static void Run()
    {
        var variable = new FloatVariable();
        variable.onVariableValueChanged += Receive;
        var property = new ReactiveProperty<float>();
        using var subscription = property.Subscribe(Receive);
        Comparison.Run(
            "a variable written, one listener",
            () =>
            {
                for (var i = 0; i < Writes; i++)
                    variable.Value = i;
            },
            "an R3 property written, one listener",
            () =>
            {
                for (var i = 0; i < Writes; i++)
                    property.Value = i;
            },
            Writes,
            1.5
        );
    }

    private static void Receive(float value) => _received += value;
}
