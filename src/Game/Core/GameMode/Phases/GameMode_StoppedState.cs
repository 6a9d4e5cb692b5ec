/*
 * Swaps the running flag for the stopped one and announces it. The phase does not finish itself;
 * GameMode_ContinueState swaps the flags back.
 */
namespace Game;

/// <summary>The level has its result, or waits to be continued.</summary>
public sealed class GameMode_StoppedState : GameModePhaseState
{
    [Serialized]
    private VarField<boolCVK, bool> _isGameModeRunning = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeStopped = new();

    [Serialized]
    private EventSignalContainer _stoppedEvent;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Set(_isGameModeRunning, false);
        Set(_isGameModeStopped, true);
        Raise(_stoppedEvent);
    }
}
