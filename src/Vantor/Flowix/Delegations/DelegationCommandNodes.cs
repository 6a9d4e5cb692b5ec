/*
 * Two graph nodes that differ only in the verb and the command they pass to a shared base. When a
 * flow enters, the base reads the container from its parameter, runs the command on it and
 * continues on "Out".
 */
namespace Vantor.Flowix;

/// <summary>Starts or cancels a delegation, then continues.</summary>
public abstract class DelegationCommandNode(string verb, Func<EventDelegationContainer, bool> command) : InOutFlowNode
{
    [Serialized]
    private BoundParameter<EventDelegationContainer> _eventDelegation = new();

    public override string Title => $"{verb} {_eventDelegation.TitleText()}";

    protected override void In(FlowContext flow)
    {
        // Without a container the command is skipped. Its bool result is dropped, so the graph
        // sees no difference between true and false.
        if (_eventDelegation.Value is { } container)
            command(container);
        _out.Call(flow);
    }
}

[GraphInfo("Start Event Delegation", "Vantor/Delegation", Color = "77ff55")]
public sealed class StartDelegationNode() : DelegationCommandNode("Start", container => container.Start());

[GraphInfo("Cancel Event Delegation", "Vantor/Delegation", Color = "77ff55")]
public sealed class CancelDelegationNode() : DelegationCommandNode("Cancel", container => container.Cancel());
