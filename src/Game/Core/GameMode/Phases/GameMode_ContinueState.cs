/*
 * Reverses the flags that GameMode_StoppedState set, announces it and finishes within its own
 * entry.
 */
namespace Game;

/// <summary>Resumes a stopped level.</summary>
public sealed class GameMode_ContinueState : GameModePhaseState
{
    [Serialized]
    private VarField<boolCVK, bool> _isGameModeRunning = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeStopped = new();

    [Serialized]
    private EventSignalContainer _continueEvent;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // Both flags change before the raise, so listeners already read the resumed status.
        Set(_isGameModeRunning, true);
        Set(_isGameModeStopped, false);
        Raise(_continueEvent);
        FinishIfNot();
    }
}
