namespace Game;

/// <summary>Plays a clip through the scene's sound manager whenever a channel is raised.</summary>
public sealed class PlaySoundOnEvent : ListeningGameModeBehaviour
{
    [Serialized]
    private EventSignalContainer _event;

    [Serialized]
    private AudioClip _clip;

    [Serialized]
    private float _volume = 0.8f;

    protected override void OnStart()
    {
        base.OnStart();
        Listen(_event, () => SoundManager.i?.PlaySFX(_clip, _volume));
    }
}
