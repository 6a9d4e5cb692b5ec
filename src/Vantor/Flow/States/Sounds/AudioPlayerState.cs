namespace Vantor;

/// <summary>Plays sounds on request, ignoring requests during the cooldown.</summary>
public sealed class AudioPlayerState : MonoStateComponent
{
    [Serialized]
    private AudioSource _audioSource;

    [Serialized]
    private Timer _cooldown = new();

    [Serialized]
    private List<AudioClip> _clips = [];

    private readonly Action _step;

    public AudioPlayerState() => _step = Step;

    public void PlayOneShot(AudioClip clip, float volume)
    {
        if (!_cooldown.IsFinished)
            return;
        _cooldown.Reset();
        _audioSource.PlayOneShot(clip, volume);
    }

    public void PlayFromListRandom(float volume)
    {
        if (_clips.Count > 0 && _cooldown.IsFinished)
            PlayOneShot(_clips.GetRandom(), volume);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _cooldown.ElapsedTime = _cooldown.Duration;
        _cooldown.Tick(1);
        StaticUpdater.onUpdate += _step;
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        StaticUpdater.onUpdate -= _step;
    }

    private void Step() => _cooldown.Tick(1);
}

public sealed class AudioPlayerStateCVK : CustomVariableKey<AudioPlayerState>;
