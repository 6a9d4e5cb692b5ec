/*
 * Maps level phases to three operations on a target: initialize, enter and exit. The base class
 * receives the phase callbacks and compares each phase with the configured enter and exit modes,
 * while the two subclasses apply the operations to a MainBehaviour or to a MonoStateComponent.
 * Both subclasses also end a target that is still running when the behavior is destroyed, so it
 * does not depend on the exit phase being reached.
 */
namespace Vantor;

/// <summary>Runs a target between two level phases.</summary>
public abstract class PhaseBoundBehaviour : DirezizGameModeBehaviour
{
    /// <summary>The phase at which the target starts.</summary>
    [Serialized]
    private GameModeEventType _enterMode = GameModeEventType.GameModeStart;

    /// <summary>The phase at which the target stops.</summary>
    [Serialized]
    private GameModeEventType _exitMode = GameModeEventType.GameModeEnded;

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        InitializeTarget();
        // Only the enter mode is compared here, so the prepare phase can start the target but does
        // not stop it.
        if (_enterMode == GameModeEventType.GameModePrepare)
            Enter();
    }

    public override void OnGameModeGreet(bool wasGreet)
    {
        base.OnGameModeGreet(wasGreet);
        HandlePhase(GameModeEventType.GameModeGreet);
    }

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        HandlePhase(GameModeEventType.GameModeStart);
    }

    public override void OnGameModeEnding(bool wasEnding)
    {
        base.OnGameModeEnding(wasEnding);
        HandlePhase(GameModeEventType.GameModeEnding);
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        HandlePhase(GameModeEventType.GameModeEnded);
    }

    public override void OnGameModeFinalize(bool wasFinalized)
    {
        base.OnGameModeFinalize(wasFinalized);
        HandlePhase(GameModeEventType.GameModeFinalize);
    }

    /// <summary>
    /// Called at initialization and again at every later phase that is handled, so an
    /// implementation must tolerate repeated calls.
    /// </summary>
    protected abstract void InitializeTarget();

    protected abstract void Enter();

    /// <summary>
    /// Can be called without a preceding Enter, for example when the enter mode is None.
    /// </summary>
    protected abstract void Exit();

    private void HandlePhase(GameModeEventType phase)
    {
        // Repeated here so that the target is initialized before Enter even if the initialize
        // callback did not come first.
        InitializeTarget();
        // Enter is checked before exit, so a behavior with the same phase for both starts its
        // target and stops it within one call.
        if (_enterMode == phase)
            Enter();
        if (_exitMode == phase)
            Exit();
    }
}

/// <summary>Runs a main between two level phases.</summary>
public sealed class RunningGameModeMainBehaviourSGMB : PhaseBoundBehaviour
{
    /// <summary>Begins at the enter phase and stops at the exit phase.</summary>
    [Serialized]
    private MainBehaviour _main;

    protected override void InitializeTarget() => _main.InitializeIfNot();

    protected override void Enter() => _main.BeginIfNot();

    protected override void Exit() => _main.StopIfNot();

    /// <summary>
    /// Covers destruction before the exit phase. The main is stopped before the base class cleans
    /// up, and StopIfNot allows for one that has already stopped.
    /// </summary>
    protected override void OnValidDestroy()
    {
        _main.StopIfNot();
        base.OnValidDestroy();
    }
}

/// <summary>Runs a state, without a main, between two level phases.</summary>
public sealed class RunningGameModeStateSGMB : PhaseBoundBehaviour
{
    [Serialized]
    private MonoStateComponent _monoState;

    protected override void InitializeTarget() => _monoState.TryInitializeIfInitializedSubState(SOPool);

    protected override void Enter() => _monoState.CheckoutEnter(null);

    protected override void Exit() => _monoState.CheckoutExit();

    protected override void OnValidDestroy()
    {
        // The exit phase may already have exited the state, so it is exited here only if it is
        // still running.
        if (_monoState.IsRunning)
            _monoState.CheckoutExit();
        base.OnValidDestroy();
    }
}
