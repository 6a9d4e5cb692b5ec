namespace Game;

/// <summary>Bullet, pose and sound of the gun.</summary>
public sealed class GunAbilityDataSet : MBDataSet
{
    [Serialized]
    private ClipsterPlayData _abilityAnimPlay;

    /// <summary>The shot sound.</summary>
    [Serialized]
    private AudioClip _clip;

    [Serialized]
    public SceneObject bulletPrefab;

    [Serialized]
    public SceneObject? muzzlePrefab;

    public ClipsterPlayData AbilityAnimPlay => _abilityAnimPlay;

    public AudioClip Clip => _clip;
}
