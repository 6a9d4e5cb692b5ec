/*
 * Writes the "Value" input to the variable that the base class finds by key.
 */
namespace Vantor.Flowix;

[GraphInfo("Set IVariable Value", "Vantor/Variables", Color = "990099")]
public sealed class SetIVariableValue<T> : KeyedVariableNode<T>
{
    private ValueInput<T> _value;
    private FlowOutput _outSet;

    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        _value = AddValueInput<T>("Value");
        AddFlowInput("Set", Set);
        _outSet = AddFlowOutput("Out");
    }

    private void Set(FlowContext flow)
    {
        // Without a key or a match nothing is written, and the flow still continues.
        FindVariable().WriteFrom(_value);
        _outSet.Call(flow);
    }
}
