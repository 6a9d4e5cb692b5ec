namespace Vantor.Flowix;

/// <summary>Clears a channel's listeners; which ones depends on the kind of channel.</summary>
[GraphInfo("Clear Event Signal", "Vantor/Events/Clear", Color = "ff0000")]
public sealed class ClearEventSignalNode : InOutFlowNode
{
    [Serialized]
    private GraphParameter<BaseEventSignalContainer> _eventSignal = new();

    public override string Title => $"Clear {_eventSignal.TitleText()}";

    protected override void In(FlowContext flow)
    {
        _eventSignal.Value?.ClearAllListeners();
        _out.Call(flow);
    }
}
