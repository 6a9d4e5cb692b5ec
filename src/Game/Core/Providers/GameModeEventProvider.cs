/*
 * Turns eight game mode channels into static events that can be subscribed to at any time. Each
 * event stores its handlers in a static callback list, and initialization connects each channel to
 * the Raise method of its list. The lists outlive the instance: handlers added before the
 * singleton exists are kept and called once it relays, and destroying it only cuts the connection
 * to the channels. The runtime reset empties the lists.
 */
namespace Game;

/// <summary>Relays the game mode's channels as static events. Nothing is raised until the singleton exists.</summary>
public sealed class GameModeEventProvider : PersistentSingleton<GameModeEventProvider>
{
    /// <summary>
    /// The lists are static because the events are; an instance only feeds them. Each one must be
    /// relayed in OnInitialize and cleared in the reset below, or its event stays silent or carries
    /// handlers over into the next run.
    /// </summary>
    private static readonly CallbackList<Action> Prepare = new();
    private static readonly CallbackList<Action> Greet = new();
    private static readonly CallbackList<Action> Started = new();
    private static readonly CallbackList<Action> Stopped = new();
    private static readonly CallbackList<Action> Continue = new();
    private static readonly CallbackList<Action> Ended = new();
    private static readonly CallbackList<Action> Finalizing = new();
    private static readonly CallbackList<Action> Finalized = new();

    [Serialized]
    private EventSignalContainer _gameModePrepare;

    [Serialized]
    private EventSignalContainer _gameModeGreet;

    [Serialized]
    private EventSignalContainer _gameModeStarted;

    [Serialized]
    private EventSignalContainer _gameModeStopped;

    [Serialized]
    private EventSignalContainer _gameModeContinue;

    [Serialized]
    private EventSignalContainer _gameModeEnded;

    [Serialized]
    private EventSignalContainer _gameModeFinalizing;

    [Serialized]
    private EventSignalContainer _gameModeFinalized;

    /// <summary>
    /// Records the channel subscriptions of this instance, so that destruction can end them
    /// together without naming each channel again.
    /// </summary>
    private readonly ChannelSubscriptions _signals = new();

    /// <summary>
    /// A static constructor runs before the first use of any static member, so the reset is in
    /// place before a handler can be added.
    /// </summary>
    static GameModeEventProvider() =>
        Runtime.OnReset(() =>
        {
            foreach (var handlers in (CallbackList<Action>[])[Prepare, Greet, Started, Stopped])
                handlers.Clear();
            foreach (var handlers in (CallbackList<Action>[])[Continue, Ended, Finalizing, Finalized])
                handlers.Clear();
        });

    /// <summary>
    /// Custom accessors send subscribers to the callback list, whose Raise method can be handed to
    /// a channel directly; the other events work the same way.
    /// </summary>
    public static event Action onGameModePrepare
    {
        add => Prepare.Add(value);
        remove => Prepare.Remove(value);
    }

    public static event Action onGameModeGreet
    {
        add => Greet.Add(value);
        remove => Greet.Remove(value);
    }

    public static event Action onGameModeStarted
    {
        add => Started.Add(value);
        remove => Started.Remove(value);
    }

    public static event Action onGameModeStopped
    {
        add => Stopped.Add(value);
        remove => Stopped.Remove(value);
    }

    public static event Action onGameModeContinue
    {
        add => Continue.Add(value);
        remove => Continue.Remove(value);
    }

    public static event Action onGameModeEnded
    {
        add => Ended.Add(value);
        remove => Ended.Remove(value);
    }

    public static event Action onGameModeFinalizing
    {
        add => Finalizing.Add(value);
        remove => Finalizing.Remove(value);
    }

    public static event Action onGameModeFinalized
    {
        add => Finalized.Add(value);
        remove => Finalized.Remove(value);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // The pairing decides which event a channel fires: a raise of _gameModePrepare runs
        // Prepare.Raise, which calls the handlers of onGameModePrepare.
        Relay(_gameModePrepare, Prepare);
        Relay(_gameModeGreet, Greet);
        Relay(_gameModeStarted, Started);
        Relay(_gameModeStopped, Stopped);
        Relay(_gameModeContinue, Continue);
        Relay(_gameModeEnded, Ended);
        Relay(_gameModeFinalizing, Finalizing);
        Relay(_gameModeFinalized, Finalized);
    }

    protected override void OnInstanceDestroyed()
    {
        base.OnInstanceDestroyed();
        // Ends the relays only. The static lists keep their handlers, which a later instance would
        // serve again.
        _signals.UnsubscribeAll();
    }

    private void Relay(EventSignalContainer? channel, CallbackList<Action> handlers) =>
        _signals.Subscribe(channel, handlers.Raise);
}
