namespace Game;

/// <summary>Tracks the end of every level, won or lost.</summary>
public sealed class AttriboLevelEventSenderState : MonoStateComponent
{
    [Serialized]
    private string _levelCompleteToken = "";

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnGameModeEnded(s => Services.Attribution.Track(s._levelCompleteToken));
    }
}
