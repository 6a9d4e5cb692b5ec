namespace Game;

/// <summary>The outcome is final; the level stays loaded until finalization is requested.</summary>
public sealed class GameMode_EndedState : GameModePhaseState
{
    [Serialized]
    private VarField<boolCVK, bool> _isGameModeEnding = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeEnded = new();

    [Serialized]
    private EventSignalContainer _gameModeEnded;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Set(_isGameModeEnded, true);
        Set(_isGameModeEnding, false);
        Raise(_gameModeEnded);
    }
}
