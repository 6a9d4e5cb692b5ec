/*
 * Raises a channel without arguments when a flow enters.
 */
namespace Vantor.Flowix;

[GraphInfo("Raise Event Signal", "Vantor/Events/Raise", Color = "ffff00")]
public sealed class RaiseEventSignalNode : InOutFlowNode
{
    [Serialized]
    private GraphParameter<EventSignalContainer> _eventSignal = new();

    public override string Title => $"Raise {_eventSignal.TitleText()}";

    protected override void In(FlowContext flow)
    {
        // Without a channel nothing is raised, but the flow still continues.
        _eventSignal.Value?.Raise();
        _out.Call(flow);
    }
}
