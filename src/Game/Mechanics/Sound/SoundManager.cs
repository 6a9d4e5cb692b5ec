namespace Game;

/// <summary>Plays non-positional sound effects.</summary>
public sealed class SoundManager : Component
{
    private static SoundManager? _first;

    /// <summary>The source shared by all effects.</summary>
    [Serialized]
    private AudioSource sfxAS;

    /// <summary>Unused: no code plays it.</summary>
    [Serialized]
    public AudioClip? ErrorSound;

    /// <summary>Played when a coin reaches the coin counter.</summary>
    [Serialized]
    public AudioClip? coinToCornerSound;

    [Serialized]
    private AudioClip? FireThrowerLoopSound;

    static SoundManager() => Runtime.OnReset(() => _first = null);

    /// <summary>The first instance created; null in a scene without one.</summary>
    public static SoundManager? i => Alive(_first) ? _first : null;

    public void PlaySFX(AudioClip? clip, float volume) => sfxAS.PlayOneShot(clip, volume);

    /// <summary>Plays a random clip.</summary>
    public void PlayAny(AudioClip[] clips, float volume)
    {
        if (clips.Length > 0)
            PlaySFX(clips.GetRandom(), volume);
    }

    public void StartFireThrowerSound()
    {
        sfxAS.Clip = FireThrowerLoopSound;
        sfxAS.Play();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _first = i ?? this;
    }
}
