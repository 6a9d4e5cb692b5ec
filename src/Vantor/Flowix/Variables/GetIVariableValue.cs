/*
 * Outputs the value of the variable found by key, or the default of T when there is none.
 */
namespace Vantor.Flowix;

[GraphInfo("Get IVariable Value", "Vantor/Variables", Color = "ff00ff")]
public sealed class GetIVariableValue<T> : KeyedVariableNode<T>
{
    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        AddValueOutput("Value", Getter);
    }

    private T? Getter() => FindVariable().ValueOrDefault();
}
