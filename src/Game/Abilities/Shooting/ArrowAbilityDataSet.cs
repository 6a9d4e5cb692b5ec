/*
 * Exposes serialized references read-only to ArrowAbilityState, which fetches this set from its
 * main at each start. The state plays the sound through the audio source, plays the animation on
 * its second layer and launches the prefab.
 */
namespace Game;

/// <summary>Arrow, animation and sound of the bow.</summary>
public sealed class ArrowAbilityDataSet : MBDataSet
{
    /// <summary>Carries an <see cref="ArrowMove"/>.</summary>
    [Serialized]
    private SceneObject _arrowPrefab;

    [Serialized]
    private ClipsterPlayData _abilityAnimPlay;

    [Serialized]
    private AudioSource _audioSource;

    [Serialized]
    private AudioClip _arrowSound;

    public SceneObject ArrowPrefab => _arrowPrefab;

    public ClipsterPlayData AbilityAnimPlay => _abilityAnimPlay;

    public AudioSource AudioSource => _audioSource;

    public AudioClip ArrowSound => _arrowSound;
}
