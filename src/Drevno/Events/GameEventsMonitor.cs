namespace Drevno;

/// <summary>Lists game events beside their listener components, for inspection while the game runs.</summary>
public sealed class GameEventsMonitor : Component, IFrameTick
{
    [Serialized]
    public List<GameEvent> GameEventsToMonitor = [];

    public List<GameEventsAndListeners> eventsAndListeners { get; } = [];

    public void FrameTick()
    {
        eventsAndListeners.Clear();
        foreach (var gameEvent in GameEventsToMonitor)
            eventsAndListeners.Add(new(gameEvent, gameEvent.GetListeners()));
    }

    public readonly record struct GameEventsAndListeners(GameEvent Event, IReadOnlyList<GameEventListener> Listeners);
}
