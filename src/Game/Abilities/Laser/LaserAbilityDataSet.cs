/*
 * Bundles the beam prefab, its sound and the keys of both eyes, with a manifest that installs the
 * bundle on a main. LaserAbilityState fetches it before each routine and looks the eyes up on the
 * user.
 */
namespace Game;

public sealed class LaserAbilityDataSet : MBDataSet
{
    /// <summary>One pooled beam.</summary>
    [Serialized]
    private SceneObject _laserPrefab;

    [Serialized]
    private AudioSource _audioSource;

    [Serialized]
    private AudioClip _laserSound;

    /// <summary>On the user's blackboard: where the left beam starts.</summary>
    [Serialized]
    public TransformCVK LeftEyeTransformCVK;

    [Serialized]
    public TransformCVK RightEyeTransformCVK;

    public SceneObject LaserPrefab => _laserPrefab;

    public AudioSource AudioSource => _audioSource;

    /// <summary>
    /// Played once per beam, so twice in each use that has a target.
    /// </summary>
    public AudioClip LaserSound => _laserSound;
}

public sealed class LaserAbilityDataManifest : AbilityDataManifest
{
    [Serialized]
    private LaserAbilityDataSet _laserAbility = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _laserAbility);
    }
}
