namespace Engine;

/// <summary>A named connection point of a node. Content refers to it by its exact name.</summary>
public abstract class NodePort(FlowNode node, string name)
{
    public FlowNode Node { get; } = node;

    public string Name => name;

    public override string ToString() => $"{Node.Name}.{name}";
}
