/*
 * Starts a new flow whenever a channel without arguments is raised. Source supplies the channel,
 * Subscribe registers OnRaised on it, and OnRaised fires "Invoked".
 */
namespace Vantor.Flowix;

[GraphInfo("On Event Signal Raised", "Vantor/Events/Listener")]
public sealed class EventSignalListenerNode : EventNode<EventSignalContainer>
{
    [Serialized]
    private GraphParameter<EventSignalContainer> _eventSignal = new();

    private FlowOutput _invoked;

    public override string Title => $"On {_eventSignal} Raised";

    protected override EventSignalContainer? Source => _eventSignal.Value;

    protected override void RegisterPorts() => _invoked = AddFlowOutput("Invoked");

    protected override void Subscribe(EventSignalContainer source) => source.Register(OnRaised);

    protected override void Unsubscribe(EventSignalContainer source) => source.Unregister(OnRaised);

    /// <summary>
    /// A raise brings no flow context, so the output is called without one.
    /// </summary>
    private void OnRaised() => _invoked.Call();
}
