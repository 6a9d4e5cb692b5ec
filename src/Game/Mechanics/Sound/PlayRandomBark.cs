namespace Game;

/// <summary>Plays one of the first two clips at random, for authored calls.</summary>
public sealed class PlayRandomBark : Component
{
    [Serialized]
    private AudioClip[] Clips = [];

    [Serialized]
    private AudioSource AudioSource;

    public void PlayBark() => AudioSource.PlayOneShot(Clips[Rng.Range(0, 2)]);
}
