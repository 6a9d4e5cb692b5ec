namespace Vantor.Flowix;

[GraphInfo(
    "IActorState - Start",
    "Vantor/ActorState",
    Description = "Starts an actor state by giving owner actor as mainbehaviour."
)]
public sealed class StartIActorState : InOutFlowNode
{
    private ValueInput<IActorState> _state;
    private ValueInput<Actor> _actor;

    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        _state = AddValueInput<IActorState>("IActorState");
        _actor = AddValueInput<Actor>("Owner");
    }

    protected override void In(FlowContext flow)
    {
        if (_state.Value is var state && Alive(state))
            state.CheckoutEnter(_actor.Value);
        _out.Call(flow);
    }
}
