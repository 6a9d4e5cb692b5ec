/*
 * Event nodes that turn the end of a delegation into a new flow. Each subclass attaches the shared
 * OnRaised to one event of the delegation that Source yields, and OnRaised fires "Invoked".
 */
namespace Vantor.Flowix;

/// <summary>Starts a flow when a delegation ends in a certain way.</summary>
public abstract class DelegationListenerNode(string outcome) : EventNode<EventDelegation>
{
    [Serialized]
    private BoundParameter<EventDelegationContainer> _eventDelegation = new();

    private FlowOutput _invoked;

    public override string Title => $"On {_eventDelegation.TitleText()} {outcome}";

    protected override EventDelegation? Source => _eventDelegation.Value?.EventDelegation;

    protected override void RegisterPorts() => _invoked = AddFlowOutput("Invoked");

    /// <summary>
    /// The event arrives outside any flow, so there is no context to hand on.
    /// </summary>
    protected void OnRaised() => _invoked.Call();
}

[GraphInfo("On Delegation Completed", Color = "ff22dd")]
public sealed class DelegationCompletedListenerNode() : DelegationListenerNode("Completed")
{
    protected override void Subscribe(EventDelegation source) => source.onComplete += OnRaised;

    /// <summary>
    /// Has to mirror Subscribe: with another event or handler, -= would remove nothing and the node
    /// would keep firing.
    /// </summary>
    protected override void Unsubscribe(EventDelegation source) => source.onComplete -= OnRaised;
}

[GraphInfo("On Delegation Cancelled", Color = "ff22dd")]
public sealed class DelegationCancelledListenerNode() : DelegationListenerNode("Cancelled")
{
    protected override void Subscribe(EventDelegation source) => source.onCanceled += OnRaised;

    protected override void Unsubscribe(EventDelegation source) => source.onCanceled -= OnRaised;
}
