/*
 * Lets a component follow a level's phases by listening to one channel per phase. On start it
 * subscribes first, passing false to the handlers for live phases, and then reads the flags on the
 * global blackboard to replay phases that have already happened, passing true. Subclasses override
 * the phase methods they need and can use the argument to tell the two cases apart. The
 * subscriptions last until the component is destroyed.
 */
namespace Vantor;

/// <summary>Receives the level's phases directly from their channels and flags, without a controller.</summary>
public abstract class GameModeBehaviour : Component
{
    /// <summary>The global blackboard that holds the phase flags.</summary>
    [Serialized]
    private BlackboardKey _gameModeBBKey;

    /// <summary>
    /// The five flags are read once, during WhenStarted, to decide which phases to replay; later
    /// phases arrive through the channels alone.
    /// </summary>
    [Serialized]
    private boolCVK _isGameModeInjectedCVK;

    [Serialized]
    private boolCVK _isGameModeInitializedCVK;

    [Serialized]
    private boolCVK _isGameModeGreetCVK;

    [Serialized]
    private boolCVK _isGameModeRunningCVK;

    [Serialized]
    private boolCVK _isGameModeEndedCVK;

    [Serialized]
    private EventSignalContainer? _injectedGameModeEvent;

    [Serialized]
    private EventSignalContainer? _initializeGameModeEvent;

    [Serialized]
    private EventSignalContainer? _startGameModeEvent;

    [Serialized]
    private EventSignalContainer? _greetGameModeEvent;

    [Serialized]
    private EventSignalContainer? _endGameModeEvent;

    [Serialized]
    private EventSignalContainer? _finalizeGameModeEvent;

    /// <summary>
    /// Collects the subscriptions made in WhenStarted so that WhenDestroyed can drop them together.
    /// </summary>
    private readonly ChannelSubscriptions _signals = new();

    protected virtual void OnGameModeInjected(bool wasInjected) { }

    protected virtual void OnGameModeInitialize(bool wasInitialized) { }

    protected virtual void OnGameModeGreet(bool wasGreet) { }

    protected virtual void OnGameModeStart(bool wasRunning) { }

    protected virtual void OnGameModeEnd(bool wasEnded) { }

    /// <summary>
    /// Called from its channel only. No flag is replayed for this phase, so the argument passed
    /// here is false.
    /// </summary>
    protected virtual void OnGameModeFinalize(bool wasFinalized) { }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // Subscribing comes before the blackboard lookup, so live phases are still delivered when
        // the blackboard is missing and only the replay is lost.
        _signals.Subscribe(_injectedGameModeEvent, () => OnGameModeInjected(false));
        _signals.Subscribe(_initializeGameModeEvent, () => OnGameModeInitialize(false));
        _signals.Subscribe(_startGameModeEvent, () => OnGameModeStart(false));
        _signals.Subscribe(_greetGameModeEvent, () => OnGameModeGreet(false));
        _signals.Subscribe(_endGameModeEvent, () => OnGameModeEnd(false));
        _signals.Subscribe(_finalizeGameModeEvent, () => OnGameModeFinalize(false));
        if (GlobalBlackboardKeeper.Get(_gameModeBBKey) is not { } blackboard)
        {
            Log.Error($"The game-mode blackboard {_gameModeBBKey?.BlackboardID} is missing", this);
            return;
        }
        // The replay follows the order of the level. A component that starts while the injected,
        // initialized, greet and running flags are true gets those four callbacks in that order,
        // each with true, before WhenStarted returns.
        Replay(_isGameModeInjectedCVK, blackboard, OnGameModeInjected);
        Replay(_isGameModeInitializedCVK, blackboard, OnGameModeInitialize);
        Replay(_isGameModeGreetCVK, blackboard, OnGameModeGreet);
        Replay(_isGameModeRunningCVK, blackboard, OnGameModeStart);
        Replay(_isGameModeEndedCVK, blackboard, OnGameModeEnd);
    }

    protected override void WhenDestroyed()
    {
        _signals.UnsubscribeAll();
        base.WhenDestroyed();
    }

    private static void Replay(boolCVK flag, IVariableBlackboard blackboard, Action<bool> phase)
    {
        // A flag that does not resolve to a variable fails the pattern and counts as not set, so
        // its phase is skipped.
        if (flag.Get(blackboard) is { Value: true })
            phase(true);
    }
}
