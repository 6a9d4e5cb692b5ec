namespace Vantor.Flowix;

/// <summary>An event node that never fires.</summary>
[GraphInfo("Test", "Vantor/Events", Description = "")]
public sealed class TestEventNode : FlowNode
{
    protected override void RegisterPorts() => AddFlowOutput("Out");
}
