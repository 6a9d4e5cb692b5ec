namespace Engine;

/// <summary>Runs authored calls, which lets a graph drive any component.</summary>
public sealed class CallNode : FlowNode
{
    [Serialized]
    public EngineEvent Calls = new();

    protected override void RegisterPorts()
    {
        var next = AddFlowOutput("Out");
        AddFlowInput(
            "In",
            flow =>
            {
                Calls.Invoke();
                next.Call(flow);
            }
        );
    }
}
