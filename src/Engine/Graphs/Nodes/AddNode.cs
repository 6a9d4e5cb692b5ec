/*
 * Computes the sum on every read of "Result"; an input with neither connection nor stored value
 * counts as zero.
 */
namespace Engine;

/// <summary>Adds the numbers "A" and "B".</summary>
public sealed class AddNode<T> : FlowNode
    where T : struct, INumber<T>
{
    protected override void RegisterPorts()
    {
        var (a, b) = (AddValueInput<T>("A"), AddValueInput<T>("B"));
        AddValueOutput("Result", () => a.Value + b.Value);
    }
}
