namespace Game;

/// <summary>Stops its main when the run ends.</summary>
public sealed class RQStopMainOnGameModeEndState : MonoStateComponent
{
    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        this.OnGameModeEnded(s => s.Main.StopIfNot());
    }
}
