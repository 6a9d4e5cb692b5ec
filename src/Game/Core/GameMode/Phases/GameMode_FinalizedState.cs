/*
 * Resets the game mode's status on entry: it sets the finalized flag, clears ten others and then
 * announces the result. The phase does not finish itself, and its own flag stays set until
 * GameMode_InitializeState clears it. The ending flag is not touched here, because
 * GameMode_EndedState clears it.
 */
namespace Game;

/// <summary>Clears every status flag but its own, until the next level is injected.</summary>
public sealed class GameMode_FinalizedState : GameModePhaseState
{
    [Serialized]
    private VarField<boolCVK, bool> _isGameModeFinalizing = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeFinalized = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeEnded = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeClear = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModePreparing = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModePaused = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeRunning = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeStopped = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeInjected = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModePrepared = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeGreet = new();

    [Serialized]
    private EventSignalContainer _gameModeFinalized;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // Set before the finalizing flag is cleared, so there is no moment in between with both
        // off.
        Set(_isGameModeFinalized, true);
        Set(_isGameModeFinalizing, false);
        Set(_isGameModeEnded, false);
        Set(_isGameModePreparing, false);
        Set(_isGameModeClear, false);
        Set(_isGameModePaused, false);
        Set(_isGameModeStopped, false);
        Set(_isGameModeRunning, false);
        Set(_isGameModeInjected, false);
        Set(_isGameModePrepared, false);
        Set(_isGameModeGreet, false);
        // Raised last, so listeners find the flags already reset.
        Raise(_gameModeFinalized);
    }
}
