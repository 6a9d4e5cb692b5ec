/*
 * Listens to its owner while the graph runs and starts a new flow for each event whose name
 * matches exactly, case included.
 */
namespace Engine;

/// <summary>Starts a flow when the owner is sent the event of that name.</summary>
public sealed class OnGraphEventNode : EventNode<GraphOwner>
{
    [Serialized]
    public string EventName = "";

    private FlowOutput _out;
    private object? _value;

    protected override GraphOwner Source => Owner;

    protected override void RegisterPorts()
    {
        _out = AddFlowOutput("Out");
        AddValueOutput("Value", () => _value);
    }

    protected override void Subscribe(GraphOwner source) => source.EventSent += OnEvent;

    protected override void Unsubscribe(GraphOwner source) => source.EventSent -= OnEvent;

    private void OnEvent(string name, object? value)
    {
        if (name != EventName)
            return;
        // Stored before the call, because nodes downstream read it through "Value" while the call
        // runs. It remains until the next matching event.
        _value = value;
        _out.Call();
    }
}
