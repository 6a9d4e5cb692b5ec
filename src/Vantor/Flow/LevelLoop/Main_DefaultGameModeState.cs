/*
 * Covers the time during which a loaded level is played. Entry binds the clear flag, enters the
 * parallel state, starts a routine that polls the flag and registers for the finalized event. The
 * routine raises the prepare request once the flag is true, while the finalized event ends the
 * state one frame later. Exit unregisters the listener and exits the parallel state.
 */
using System.Collections;

namespace Vantor;

/// <summary>
/// Runs a loaded level: enters the game mode, requests preparation once it is clear, and finishes when it is finalized.
/// </summary>
public sealed class Main_DefaultGameModeState : InitializedMonoStateComponent
{
    [Serialized]
    private VarField<boolCVK, bool> _isGameModeClear = new();

    [Serialized]
    private EventSignalContainer _requestPrepareGameMode;

    [Serialized]
    private EventSignalContainer _gameModeFinalizedEvent;

    /// <summary>Entered and exited together with this state.</summary>
    [Serialized]
    private StateField _parallelState = new();

    /// <summary>
    /// Held in a field so that Register and Unregister receive the same delegate.
    /// </summary>
    private readonly Action _onGameModeFinalized;

    public Main_DefaultGameModeState() => _onGameModeFinalized = OnGameModeFinalized;

    protected override void OnInitialize(IScriptableObjectPool? pool) =>
        _parallelState.InitializeIfNeedsInitialize(pool);

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _isGameModeClear.Get(VariableBlackboard);
        _parallelState.State.CheckoutEnter(Main);
        StartRoutine(RequestPrepareWhenClear());
        _gameModeFinalizedEvent.Register(_onGameModeFinalized);
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _gameModeFinalizedEvent.Unregister(_onGameModeFinalized);
        _parallelState.State.CheckoutExit();
    }

    private void OnGameModeFinalized() => StartRoutine(FinishNextFrame());

    /// <summary>
    /// The flag is tested before the first yield, so one that is already true raises the request
    /// without a frame of waiting.
    /// </summary>
    private IEnumerator RequestPrepareWhenClear()
    {
        while (!_isGameModeClear.Value)
            yield return null;
        VDebug.Log("Game Mode Clear");
        _requestPrepareGameMode.Raise();
    }

    private IEnumerator FinishNextFrame()
    {
        yield return null;
        FinishIfNot();
    }
}
