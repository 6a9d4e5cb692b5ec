/*
 * Holds the effect and sounds that TentacleAbilityState uses once its strike lands. The manifest
 * installs the set on the ability's main, from which the routine fetches it by type.
 */
namespace Game;

public sealed class TentacleAbilityDataSet : MBDataSet
{
    /// <summary>The effect shown at the strike point.</summary>
    [Serialized]
    private SceneObject? _bloodPrefab;

    [Serialized]
    private AudioSource _audioSource;

    [Serialized]
    private AudioClip? _tentacleHitSound;

    /// <summary>
    /// Starts in the same frame as the other hit sound, as a one-shot, so the two overlap.
    /// </summary>
    [Serialized]
    public AudioClip? TentacleHitSound2;

    /// <summary>Played when the strike lands; the hit sounds follow it.</summary>
    [Serialized]
    public AudioClip? TentacleWooshSound;

    public SceneObject? BloodPrefab => _bloodPrefab;

    public AudioSource AudioSource => _audioSource;

    public AudioClip? TentacleHitSound => _tentacleHitSound;
}

public sealed class TentacleAbilityDataManifest : AbilityDataManifest
{
    [Serialized]
    private TentacleAbilityDataSet _tentacleAbility = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _tentacleAbility);
    }
}
