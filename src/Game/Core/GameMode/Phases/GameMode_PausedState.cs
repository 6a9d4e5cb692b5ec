/*
 * Ties the paused flag and its two channels to the lifetime of the state, so leaving it by any
 * transition also unpauses.
 */
namespace Game;

/// <summary>The level is paused.</summary>
public sealed class GameMode_PausedState : GameModePhaseState
{
    [Serialized]
    private VarField<boolCVK, bool> _isGameModePaused = new();

    [Serialized]
    private EventSignalContainer _pausedEvent;

    [Serialized]
    private EventSignalContainer _unpausedEvent;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Set(_isGameModePaused, true);
        Raise(_pausedEvent);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // Cleared before the raise, so listeners read the level as unpaused.
        Set(_isGameModePaused, false);
        Raise(_unpausedEvent);
    }
}
