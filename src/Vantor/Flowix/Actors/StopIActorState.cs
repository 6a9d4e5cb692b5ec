namespace Vantor.Flowix;

[GraphInfo("IActorState - Stop", "Vantor/ActorState", Description = "Stops an actor state")]
public sealed class StopIActorState : InOutFlowNode
{
    private ValueInput<IActorState> _state;

    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        _state = AddValueInput<IActorState>("IActorState");
    }

    protected override void In(FlowContext flow)
    {
        if (_state.Value is var state && Alive(state))
            state.CheckoutExit();
        _out.Call(flow);
    }
}
