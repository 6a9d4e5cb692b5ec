namespace Game;

/// <summary>Raises a channel three seconds after the level has started.</summary>
public sealed class Dummy : DirezizGameModeBehaviour
{
    [Serialized]
    private EventSignalContainer _endGameEvent;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        Tweens.Later(this, 3, _endGameEvent.Raise);
    }
}
