/*
 * Converts an untyped variable through the key's CastVariable when the flow enters, and keeps the
 * result for the "Variable" output.
 */
namespace Vantor.Flowix;

[GraphInfo("Cast Variable", "Vantor/Variables", Description = "Casts boxed variable to a typed one.")]
public sealed class CastVariable<T> : InOutFlowNode
{
    private ValueInput<IVariable> _boxed;
    private ValueInput<IVariableKeyProvider<T>> _key;
    /// <summary>
    /// Null before the first flow and after one without a key. Reading the output does not cast
    /// again, so changed inputs show only after the next flow.
    /// </summary>
    private IVariable<T>? _variable;

    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        _boxed = AddValueInput<IVariable>("IVariable Boxed");
        _key = AddValueInput<IVariableKeyProvider<T>>("Casted Key");
        AddValueOutput("Variable", () => _variable);
    }

    protected override void In(FlowContext flow)
    {
        _variable = _key.Value?.CastVariable(_boxed.Value);
        _out.Call(flow);
    }
}
