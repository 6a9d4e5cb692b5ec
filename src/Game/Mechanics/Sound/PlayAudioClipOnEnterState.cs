namespace Game;

/// <summary>Plays a random clip on enter.</summary>
public sealed class PlayAudioClipOnEnterState : MonoStateComponent
{
    [Serialized]
    private AudioSource _audioSource;

    [Serialized]
    private AudioClip[] _clips = [];

    /// <summary>Stay silent after the first time.</summary>
    [Serialized]
    private bool _playOnce;

    private bool _clipPlayed;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        if ((_playOnce && _clipPlayed) || _clips.Length == 0)
            return;
        _audioSource.PlayOneShot(_clips.GetRandom());
        _clipPlayed = true;
    }
}
