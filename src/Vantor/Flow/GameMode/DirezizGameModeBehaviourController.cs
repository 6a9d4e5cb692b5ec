using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Dispatches the game mode's phase channels and flags to every game mode behavior.</summary>
public class DirezizGameModeBehaviourController
    : PhaseController<DirezizGameModeBehaviourController, IDirezizGameModeBehaviour>
{
    [Serialized]
    private GenericKey? _winOutcome;

    [Serialized, SuppressMessage("Style", "IDE0051")]
    private GenericKey? _loseOutcome;

    /// <summary>The global blackboard that holds the phase flags and the outcome.</summary>
    [Serialized]
    private BlackboardKey _gameModeBBKey;

    [Serialized]
    private boolCVK _isGameModeInjectedCVK;

    [Serialized]
    private boolCVK _isGameModeInitializedCVK;

    [Serialized]
    private boolCVK _isGameModeGreetCVK;

    [Serialized]
    private boolCVK _isGameModeRunningCVK;

    [Serialized]
    private boolCVK _isGameModeStoppedCVK;

    [Serialized]
    private boolCVK _isGameModeEndingCVK;

    [Serialized]
    private boolCVK _isGameModeEndedCVK;

    [Serialized]
    private GenericKeyCVK _outcomeCVK;

    [Serialized]
    private EventSignalContainer? _injectedGameModeEvent;

    [Serialized]
    private EventSignalContainer? _initializeGameModeEvent;

    [Serialized]
    private EventSignalContainer? _startGameModeEvent;

    [Serialized]
    private EventSignalContainer? _stopGameModeEvent;

    [Serialized]
    private EventSignalContainer? _continueGameModeEvent;

    [Serialized]
    private EventSignalContainer? _greetGameModeEvent;

    [Serialized]
    private EventSignalContainer? _endingGameModeEvent;

    [Serialized]
    private EventSignalContainer? _endGameModeEvent;

    [Serialized]
    private EventSignalContainer? _finalizeGameModeEvent;

    private IVariable<bool>? _isGameModeInjected;
    private IVariable<bool>? _isGameModeInitialized;
    private IVariable<bool>? _isGameModeGreet;
    private IVariable<bool>? _isGameModeRunning;
    private IVariable<bool>? _isGameModeStopped;
    private IVariable<bool>? _isGameModeEnding;
    private IVariable<bool>? _isGameModeEnded;
    private IVariable<GenericKey>? _outcome;

    protected override void OnInitialize()
    {
        _signals.Subscribe(_injectedGameModeEvent, () => OnGameModeInjected(false));
        _signals.Subscribe(_initializeGameModeEvent, () => OnGameModeInitialize(false));
        _signals.Subscribe(_startGameModeEvent, () => OnGameModeStart(false));
        _signals.Subscribe(_stopGameModeEvent, () => OnGameModeStopped(false));
        _signals.Subscribe(_continueGameModeEvent, OnGameModeContinue);
        _signals.Subscribe(_greetGameModeEvent, () => OnGameModeGreet(false));
        _signals.Subscribe(_endingGameModeEvent, () => OnGameModeEnding(false));
        _signals.Subscribe(_endGameModeEvent, () => OnGameModeEnd(false));
        _signals.Subscribe(_finalizeGameModeEvent, () => OnGameModeFinalize(false));
        if (GlobalBlackboardKeeper.Get(_gameModeBBKey) is not { } blackboard)
        {
            Log.Error($"The game-mode blackboard {_gameModeBBKey?.BlackboardID} is missing", this);
            return;
        }
        _isGameModeInjected = _isGameModeInjectedCVK.Get(blackboard);
        _isGameModeInitialized = _isGameModeInitializedCVK.Get(blackboard);
        _isGameModeGreet = _isGameModeGreetCVK.Get(blackboard);
        _isGameModeRunning = _isGameModeRunningCVK.Get(blackboard);
        _isGameModeStopped = _isGameModeStoppedCVK.Get(blackboard);
        _isGameModeEnding = _isGameModeEndingCVK.Get(blackboard);
        _isGameModeEnded = _isGameModeEndedCVK.Get(blackboard);
        _outcome = _outcomeCVK.Get(blackboard);
        FindPools();
        CatchUp();
    }

    protected virtual void OnGameModeInjected(bool wasInjected)
    {
        ConfigureBehaviours();
        Behaviours.Notify(wasInjected, static (behaviour, was) => behaviour.OnGameModeInjected(was));
    }

    protected virtual void OnGameModeInitialize(bool wasInitialized)
    {
        ConfigureBehaviours();
        Behaviours.Notify(wasInitialized, static (behaviour, was) => behaviour.OnGameModeInitialize(was));
    }

    protected virtual void OnGameModeGreet(bool wasGreet) =>
        Behaviours.Notify(wasGreet, static (behaviour, was) => behaviour.OnGameModeGreet(was));

    protected virtual void OnGameModeStart(bool wasRunning)
    {
        VDebug.Log("OnGameModeStart");
        Behaviours.Notify(wasRunning, static (behaviour, was) => behaviour.OnGameModeStart(was));
    }

    protected virtual void OnGameModeStopped(bool wasStopped)
    {
        VDebug.Log("OnGameModeStopped");
        Behaviours.Notify(wasStopped, static (behaviour, was) => behaviour.OnGameModeStopped(was));
    }

    protected virtual void OnGameModeEnding(bool wasEnding) =>
        Behaviours.Notify(wasEnding, static (behaviour, was) => behaviour.OnGameModeEnding(was));

    protected virtual void OnGameModeEnd(bool wasEnded) =>
        Behaviours.Notify(
            (Was: wasEnded, IsWin: _outcome?.Value == _winOutcome),
            static (behaviour, end) =>
            {
                behaviour.IsGameModeWin = end.IsWin;
                behaviour.OnGameModeEnd(end.Was);
            }
        );

    protected virtual void OnGameModeFinalize(bool wasFinalized) =>
        Behaviours.Notify(wasFinalized, static (behaviour, was) => behaviour.OnGameModeFinalize(was));

    private void OnGameModeContinue()
    {
        VDebug.Log("OnGameModeContinue");
        Behaviours.Notify(false, static (behaviour, _) => behaviour.OnGameModeContinue());
    }

    private void CatchUp()
    {
        if (_isGameModeInjected is { Value: true })
            OnGameModeInjected(true);
        if (_isGameModeInitialized is { Value: true })
            OnGameModeInitialize(true);
        if (_isGameModeGreet is { Value: true })
            OnGameModeGreet(true);
        if (_isGameModeRunning is { Value: true })
            OnGameModeStart(true);
        if (_isGameModeEnding is { Value: true })
            OnGameModeEnding(true);
        if (_isGameModeStopped is { Value: true })
            OnGameModeStopped(true);
        if (_isGameModeEnded is { Value: true })
            OnGameModeEnd(true);
    }

    /// <summary>The ending phase is not replayed.</summary>
    private protected override void Replay(IDirezizGameModeBehaviour behaviour)
    {
        Replay(behaviour, _isGameModeInjected, static target => target.OnGameModeInjected(true));
        Replay(behaviour, _isGameModeInitialized, static target => target.OnGameModeInitialize(true));
        Replay(behaviour, _isGameModeGreet, static target => target.OnGameModeGreet(true));
        Replay(behaviour, _isGameModeRunning, static target => target.OnGameModeStart(true));
        Replay(behaviour, _isGameModeStopped, static target => target.OnGameModeStopped(true));
        Replay(behaviour, _isGameModeEnded, static target => target.OnGameModeEnd(true));
    }
}
