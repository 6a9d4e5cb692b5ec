/*
 * Applies the text of a flow graph to a graph that may already hold inherited nodes. Read goes
 * through the nodes, ReadNode applies the settings and then the ports, and ReadPort stores either
 * links or a constant. Nothing is connected until all nodes are read, so a link may name a node
 * further down. The text of each link is remembered, so that an error found while connecting is
 * reported where the link was written.
 */
namespace Engine;

/// <summary>
/// Reads the text form of a flow graph. An invalid node, setting or connection doesn't affect the others.
/// </summary>
internal sealed class FlowGraphReader(FlowGraph graph, ContentReader reader)
{
    private const string FlowArrow = "->";
    private const string ValueArrow = "<-";

    private readonly Dictionary<(FlowNode, NodeLink), TextNode> _linkTexts = [];

    public void Read(TextNode text)
    {
        if (text.Kind != TextKind.Map)
            throw new ContentException(text, "needs a map of nodes");
        foreach (var node in text.Items)
            reader.Guard(node, () => ReadNode(node));
        // A link that this text didn't add, such as an inherited one, has no entry, so its error
        // is reported at the whole graph's text.
        graph.Connect((node, link, error) => reader.Report(_linkTexts.GetValueOrDefault((node, link), text), error));
    }

    /// <summary>Without a type the text changes an inherited node; null removes one.</summary>
    private void ReadNode(TextNode text)
    {
        // Null for a name that isn't in the graph falls through to the error below.
        if (text.Kind == TextKind.Null && graph.Nodes.Remove(text.Name))
            return;
        var type = text["type"];
        // A type replaces a node of the same name, along with its settings, links and stored
        // inputs.
        if (type is not null)
            graph.Nodes[text.Name] = (FlowNode)Copier.Create(ValueReader.NamedType(type, typeof(FlowNode)));
        if (text.Kind != TextKind.Map || !graph.Nodes.TryGetValue(text.Name, out var node))
            throw new ContentException(text, "needs a map with the node's \"type\"");

        // Settings come first, because they decide which ports exist.
        var fields = AuthoredFields.Of(node.GetType());
        // For a CompareNode, "Is" goes to the settings, while "A" and "B" go to the ports.
        var isSetting = text.Items.Where(member => member != type).ToLookup(member => fields.Find(member.Name) != null);
        foreach (var setting in isSetting[true])
            reader.ReadSetting(setting, node);
        node.RebuildPorts();
        foreach (var port in isSetting[false])
            reader.Guard(port, () => ReadPort(port, node));
    }

    private void ReadPort(TextNode text, FlowNode node)
    {
        var input = node.FindPort<ValueInput>(text.Name);
        if (input is null && node.FindPort<FlowOutput>(text.Name) is null)
        {
            var choices = node.Ports.Where(port => port is ValueInput or FlowOutput).Select(port => port.Name);
            throw new ContentException(
                text,
                $"{TypeNames.Of(node.GetType())} has no such setting, value input or flow output (ports: {string.Join(", ", choices)})"
            );
        }
        // The text replaces whatever the port had, so an inherited link can't override a new
        // constant. For null, this clearing is all that happens.
        node.Links.RemoveAll(link => link.Port == text.Name);
        node.StoredInputs.Remove(text.Name);
        if (text.Kind == TextKind.Null)
            return;
        if (input is null)
            foreach (var target in text.Kind == TextKind.List ? text.Items : [text])
                ReadLink(target, node, FlowArrow);
        else if (StartsWith(text, ValueArrow) || StartsWith(text, FlowArrow))
            ReadLink(text, node, ValueArrow);
        else
        {
            var parameter = input.CreateParameter();
            ((ICustomContent)parameter).Read(text, reader);
            // The current port was built without this parameter. It takes effect when
            // graph.Connect rebuilds the ports and AddValueInput looks it up.
            node.StoredInputs[text.Name] = parameter;
        }
    }

    private void ReadLink(TextNode text, FlowNode node, string arrow)
    {
        // A value input written with "->" also arrives here and fails, as "<-" is expected;
        // otherwise the text would be read as a constant.
        if (!StartsWith(text, arrow))
            throw new ContentException(text, $"needs a connection such as \"{arrow} Node.Port\"");
        // "-> Door.In" gives node "Door" and port "In"; "-> Door" gives an empty port, which
        // FlowGraph resolves if only one fits.
        var parts = text.Text[arrow.Length..].Trim().Split('.', 2);
        var link = new NodeLink(text.Name, parts[0], parts.Length > 1 ? parts[1] : "");
        node.Links.Add(link);
        _linkTexts[(node, link)] = text;
    }

    private static bool StartsWith(TextNode text, string arrow) =>
        text.Kind == TextKind.Text && text.Text.StartsWith(arrow, StringComparison.Ordinal);
}
