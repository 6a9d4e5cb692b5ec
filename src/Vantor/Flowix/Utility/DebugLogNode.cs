/*
 * Logs a text when a flow enters, then passes the flow on.
 */
namespace Vantor.Flowix;

[GraphInfo("Debug Log", "Vantor/Log", Color = "ff0000")]
public sealed class DebugLogNode : InOutFlowNode
{
    private ValueInput<string> _text;

    protected override void RegisterPorts()
    {
        _text = AddValueInput<string>("Log Text");
        base.RegisterPorts();
    }

    protected override void In(FlowContext flow)
    {
        // A null text still produces a log entry.
        Log.Info(_text.Value ?? "", Owner);
        _out.Call(flow);
    }
}
