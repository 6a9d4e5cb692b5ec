/*
 * Keeps the nodes of a flow graph and turns their stored links into live port connections. Connect
 * runs in two passes: it first rebuilds the ports of all nodes, then resolves each link by name to
 * a pair of ports. Since rebuilding creates new, unconnected ports, Connect can run again without
 * doubling a connection. FlowGraphReader calls it after reading text and FlowGraphController when
 * it initializes.
 */
namespace Engine;

/// <summary>Named nodes and the connections between their ports.</summary>
internal sealed class FlowGraph : ICustomContent
{
    [Serialized]
    public Dictionary<string, FlowNode> Nodes = [];

    public void Read(TextNode node, ContentReader reader) => new FlowGraphReader(this, reader).Read(node);

    /// <summary>Registers all ports and connects them. An invalid connection is reported and dropped.</summary>
    public void Connect(Action<FlowNode, NodeLink, string> report)
    {
        // All ports must exist before the first link is resolved, because a link may lead to a
        // node that comes later in the dictionary.
        foreach (var (name, node) in Nodes)
        {
            node.Name = name;
            node.RebuildPorts();
        }
        foreach (var node in Nodes.Values)
        {
            for (var i = 0; i < node.Links.Count; i++)
            {
                if (Connect(node, node.Links[i]) is not { } error)
                    continue;
                report(node, node.Links[i], error);
                // Stepping back keeps the next link from being skipped: if link 1 of 3 is dropped,
                // the former link 2 moves to index 1 and is read next.
                node.Links.RemoveAt(i--);
            }
        }
    }

    /// <summary>Returns the error, or null when the connection was made.</summary>
    private string? Connect(FlowNode node, NodeLink link)
    {
        if (!Nodes.TryGetValue(link.OtherNode, out var other))
            return $"there is no node {link.OtherNode}";
        if (node.FindPort<FlowOutput>(link.Port) is { } output)
        {
            if (Find<FlowInput>(other, link.OtherPort) is not { } target)
                return Missing<FlowInput>(other, link.OtherPort, "flow input");
            output.Connect(target);
            return null;
        }
        if (node.FindPort<ValueInput>(link.Port) is not { } input)
            return $"{node.Name} has no port {link.Port}";
        if (Find<ValueOutput>(other, link.OtherPort) is not { } source)
            return Missing<ValueOutput>(other, link.OtherPort, "value output");
        // A refused input is left without a source and falls back to its stored value or default.
        // An int output fits a float input, but a string output doesn't fit an int input.
        return input.TryConnect(source)
            ? null
            : $"needs {TypeNames.Of(input.ValueType)}, but {source} is {TypeNames.Of(source.ValueType)}";
    }

    /// <summary>
    /// An empty name matches only if the node has exactly one port of that kind, so a link to a
    /// BranchNode may leave out "In". None or several give null, as an unknown name does.
    /// </summary>
    private static TPort? Find<TPort>(FlowNode node, string name)
        where TPort : NodePort =>
        name.Length > 0 ? node.FindPort<TPort>(name)
        : node.Ports.OfType<TPort>().ToArray() is [var only] ? only
        : null;

    private static string Missing<TPort>(FlowNode node, string name, string kind)
        where TPort : NodePort
    {
        var choices = string.Join(", ", node.Ports.OfType<TPort>().Select(port => port.Name));
        return choices.Length == 0 ? $"{node.Name} has no {kind}"
            : name.Length == 0 ? $"name a {kind} of {node.Name}: {choices}"
            : $"{node.Name} has no {kind} {name}, only {choices}";
    }
}
