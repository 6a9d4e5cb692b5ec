namespace Drevno;

/// <summary>Runs authored responses to game events while it is enabled.</summary>
public sealed class GameEventListener : Component
{
    [Serialized]
    public GameEventSt[] gameEvents = [];

    /// <summary>Runs the response of every entry for the event.</summary>
    public void OnEventRaised(GameEvent gameEvent, object? arg)
    {
        foreach (var entry in gameEvents)
            if (entry.Event == gameEvent)
                entry.Response.Invoke(arg);
    }

    protected override void WhenEnabled()
    {
        foreach (var entry in gameEvents)
            entry.Event?.RegisterListener(this);
    }

    protected override void WhenDisabled()
    {
        foreach (var entry in gameEvents)
            entry.Event?.UnregisterListener(this);
    }

    public record struct GameEventSt
    {
        [Serialized]
        public GameEvent? Event;

        [Serialized]
        public ObjectEvent Response;
    }
}
