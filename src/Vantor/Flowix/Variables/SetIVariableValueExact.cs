/*
 * Writes to a variable object that is handed in directly, with no blackboard or key, and lets its
 * value be read back.
 */
namespace Vantor.Flowix;

[GraphInfo("Set IVariable Value", "Vantor/Variables", Description = "Sets variable value")]
public sealed class SetIVariableValueExact<T> : InOutFlowNode
{
    private ValueInput<IVariable<T>> _variable;
    private ValueInput<T> _value;

    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        _variable = AddValueInput<IVariable<T>>("IVariable");
        _value = AddValueInput<T>("Value");
        AddValueOutput("IVariable Value", () => _variable.Value.ValueOrDefault());
    }

    protected override void In(FlowContext flow)
    {
        // A null variable is skipped, and the flow continues all the same.
        _variable.Value.WriteFrom(_value);
        _out.Call(flow);
    }
}
