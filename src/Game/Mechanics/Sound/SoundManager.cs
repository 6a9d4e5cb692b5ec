namespace Game;

/// <summary>Plays sounds that belong to no place in the level.</summary>
public sealed class SoundManager : Component
{
    private static SoundManager? _first;

    [Serialized]
    private AudioSource sfxAS;

    /// <summary>The player wants to leave while enemies remain.</summary>
    [Serialized]
    public AudioClip? ErrorSound;

    /// <summary>A coin reaches the display of coins.</summary>
    [Serialized]
    public AudioClip? coinToCornerSound;

    [Serialized]
    private AudioClip? FireThrowerLoopSound;

    static SoundManager() => Runtime.OnReset(() => _first = null);

    /// <summary>The first one that was created; none in a level without sounds of this kind.</summary>
    public static SoundManager? i => Alive(_first) ? _first : null;

    public void PlaySFX(AudioClip? clip, float volume) => sfxAS.PlayOneShot(clip, volume);

    /// <summary>Plays one of the clips.</summary>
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
