namespace Engine;

/// <summary>Runs a handler of its node when a flow enters.</summary>
public sealed class FlowInput(FlowNode node, string name, Action<FlowContext> handler) : NodePort(node, name)
{
    public Action<FlowContext> Handler => handler;
}
