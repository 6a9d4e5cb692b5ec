namespace Game;

/// <summary>
/// Switches the application's music when its level opens. Music that is already playing goes on, and so do the start
/// page and the results, which a source that fades in and out with play would leave silent.
/// </summary>
public sealed class LevelMusic : DirezizGameModeBehaviour
{
    [Serialized]
    private AudioClip _clip;

    [Serialized]
    private VarField<AudioSourceCVK, AudioSource> _source = new();

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        _source.Get(null);
        if (_source.Value is not { } source || source.Clip == _clip)
            return;
        source.Clip = _clip;
        source.Play();
    }
}
