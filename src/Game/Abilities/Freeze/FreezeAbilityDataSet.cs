/*
 * Bundles what a freeze shot needs, with a manifest that installs the bundle on a main.
 * FreezeAbilityState fetches the set by its type before each routine, then takes the prefab,
 * animation and sounds from it.
 */
namespace Game;

public sealed class FreezeAbilityDataSet : MBDataSet
{
    [Serialized]
    private SceneObject _bulletPrefab;

    [Serialized]
    private ClipsterPlayData _abilityAnimPlay = new();

    [Serialized]
    private AudioSource _audioSource;

    /// <summary>Played at the cast.</summary>
    [Serialized]
    private AudioClip _freezeSound;

    /// <summary>Played when the bullet arrives.</summary>
    [Serialized]
    public AudioClip? IceBreakSound;

    [Serialized]
    public AudioClip? ShootSound;

    /// <summary>
    /// FreezeAbilityState spawns this at the user's muzzle and moves it itself, by setting its
    /// position each frame.
    /// </summary>
    public SceneObject BulletPrefab => _bulletPrefab;

    public ClipsterPlayData AbilityAnimPlay => _abilityAnimPlay;

    public AudioSource AudioSource => _audioSource;

    public AudioClip FreezeSound => _freezeSound;
}

public sealed class FreezeAbilityDataManifest : AbilityDataManifest
{
    [Serialized]
    private FreezeAbilityDataSet _freezeAbility = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _freezeAbility);
    }
}
