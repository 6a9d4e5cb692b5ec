namespace Game;

/// <summary>Says one of two things when content asks for it.</summary>
public sealed class PlayRandomBark : Component
{
    [Serialized]
    private AudioClip[] Clips = [];

    [Serialized]
    private AudioSource AudioSource;

    public void PlayBark() => AudioSource.PlayOneShot(Clips[Rng.Range(0, 2)]);
}
