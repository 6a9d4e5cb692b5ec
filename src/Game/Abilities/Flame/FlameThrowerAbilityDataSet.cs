namespace Game;

public sealed class FlameThrowerAbilityDataSet : MBDataSet
{
    [Serialized]
    private ClipsterPlayData _abilityAnimPlay = new();

    /// <summary>Plays its own clip while the flame burns.</summary>
    [Serialized]
    private AudioSource _audioSource;

    [Serialized]
    private ParticleSystem _flameParticle;

    /// <summary>The ability main's own flame object, attached to its current user.</summary>
    [Serialized]
    public SceneObject FlameThrowerPrefab;

    public ClipsterPlayData AbilityAnimPlay => _abilityAnimPlay;

    public AudioSource AudioSource => _audioSource;

    public ParticleSystem FlameParticle => _flameParticle;
}

public sealed class FlameThrowerAbilityDataManifest : AbilityDataManifest
{
    [Serialized]
    private FlameThrowerAbilityDataSet _flameAbility = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _flameAbility);
    }
}
