/*
 * Announces the entry and exit of the phase without touching the running flag.
 */
namespace Game;

/// <summary>The level is being played.</summary>
public sealed class GameMode_RunningState : GameModePhaseState
{
    [Serialized]
    private EventSignalContainer _gameModeEnteredRunning;

    [Serialized]
    private EventSignalContainer _gameModeExitedRunning;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // The flag may still be off here, as GameMode_StartState sets it from a routine that
        // outlasts its phase.
        Raise(_gameModeEnteredRunning);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        Raise(_gameModeExitedRunning);
    }
}
