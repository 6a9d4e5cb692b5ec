namespace Vantor.Flowix;

[GraphInfo("Get Variable From Actor", "Vantor/Actor", Description = "Gets actor by special extension method")]
public sealed class GetVariableFromActor<T> : InOutFlowNode
{
    private ValueInput<IActor> _actor;
    private ValueInput<IVariableKeyProvider<T>> _key;
    private IVariable<T>? _variable;

    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        _actor = AddValueInput<IActor>("IActor");
        _key = AddValueInput<IVariableKeyProvider<T>>("Key");
        AddValueOutput("Variable", () => _variable);
    }

    protected override void In(FlowContext flow)
    {
        var actor = _actor.Value;
        _variable = Alive(actor) ? _key.Value?.Get(actor.VariableBlackboard) : null;
        _out.Call(flow);
    }
}
