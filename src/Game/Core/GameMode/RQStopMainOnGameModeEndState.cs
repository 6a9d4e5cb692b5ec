namespace Game;

/// <summary>Stops its main when the run ends.</summary>
public sealed class RQStopMainOnGameModeEndState : MonoStateComponent
{
    private readonly Action _onGameModeEnded;

    public RQStopMainOnGameModeEndState() => _onGameModeEnded = () => Main.StopIfNot();

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        GameModeEventProvider.onGameModeEnded += _onGameModeEnded;
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        GameModeEventProvider.onGameModeEnded -= _onGameModeEnded;
    }
}
