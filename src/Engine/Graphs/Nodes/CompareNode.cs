/*
 * Compares its two inputs on every read of "Result", using the operator chosen in the settings.
 */
namespace Engine;

public enum CompareOperator
{
    Equal,
    NotEqual,
    Less,
    AtMost,
    Greater,
    AtLeast,
}

/// <summary>Compares the numbers "A" and "B".</summary>
public sealed class CompareNode<T> : FlowNode
    where T : struct, INumber<T>
{
    [Serialized]
    public CompareOperator Is;

    protected override void RegisterPorts()
    {
        var (a, b) = (AddValueInput<T>("A"), AddValueInput<T>("B"));
        AddValueOutput("Result", () => Compare(a.Value, b.Value));
    }

    /// <summary>
    /// The last arm takes AtLeast and any undefined value, so a new operator needs its own arm. For
    /// 2 and 2, AtMost gives true and Less false.
    /// </summary>
    private bool Compare(T a, T b) =>
        Is switch
        {
            CompareOperator.Equal => a == b,
            CompareOperator.NotEqual => a != b,
            CompareOperator.Less => a < b,
            CompareOperator.AtMost => a <= b,
            CompareOperator.Greater => a > b,
            _ => a >= b,
        };
}
