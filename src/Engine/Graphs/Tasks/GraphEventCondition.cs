namespace Engine;

/// <summary>True once the owner has been sent the event of that name.</summary>
public sealed class GraphEventCondition : EventCondition<GraphOwner>
{
    [Serialized]
    public string EventName = "";

    protected override GraphOwner Source => Owner;

    protected override void Subscribe(GraphOwner source) => source.EventSent += OnEvent;

    protected override void Unsubscribe(GraphOwner source) => source.EventSent -= OnEvent;

    private void OnEvent(string name, object? value)
    {
        if (name == EventName)
            OnRaised();
    }
}
