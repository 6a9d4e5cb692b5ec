namespace Drevno;

/// <summary>Finds game events by name. The first manager stays for the whole run; later ones remove themselves.</summary>
public sealed class GameEventsManager : Component
{
    [Serialized]
    public GameEvent?[] Events = [];

    private readonly Dictionary<string, GameEvent> eventsDic = [];

    static GameEventsManager() => Runtime.OnReset(() => Instance = null);

    public static GameEventsManager? Instance { get; private set; }

    /// <summary>Null for an unknown name.</summary>
    public GameEvent? GetEvent(string name) => eventsDic.GetValueOrDefault(name);

    protected override void WhenCreated()
    {
        if (Alive(Instance))
            Destroy(this);
        else
            Instance = this;
        Scenes.Keep(SceneObject);
        foreach (var gameEvent in Events)
            if (gameEvent is null || !eventsDic.TryAdd(gameEvent.Name, gameEvent))
                Log.Error(
                    gameEvent is null ? "An entry of Events is empty" : $"Two events are named {gameEvent.Name}",
                    this
                );
    }
}
