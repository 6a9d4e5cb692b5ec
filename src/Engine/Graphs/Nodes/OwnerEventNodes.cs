namespace Engine;

/// <summary>The base of nodes whose flow is started by the graph's owner.</summary>
public abstract class OwnerEventNode : FlowNode
{
    private FlowOutput _out;

    internal void Fire() => _out.Call();

    protected override void RegisterPorts() => _out = AddFlowOutput("Out");
}

/// <summary>Starts a flow at each start of the graph, after all nodes have subscribed.</summary>
public sealed class OnStartNode : OwnerEventNode;

/// <summary>Starts a flow every frame.</summary>
public sealed class OnUpdateNode : OwnerEventNode;
