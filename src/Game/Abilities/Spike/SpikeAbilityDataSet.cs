/*
 * Holds the animation, sound and emitter template that SpikeAbilityState fetches from its main.
 * The manifest installs the set there, which must happen before the routine asks for it.
 */
namespace Game;

public sealed class SpikeAbilityDataSet : MBDataSet
{
    [Serialized]
    private ClipsterPlayData _abilityAnimPlay = new();

    [Serialized]
    private AudioSource _audioSource;

    [Serialized]
    private AudioClip _launchClip;

    /// <summary>The emitter of the row.</summary>
    [Serialized]
    private SceneObject _spikePrefab;

    public ClipsterPlayData AbilityAnimPlay => _abilityAnimPlay;

    public AudioSource AudioSource => _audioSource;

    public AudioClip LaunchClip => _launchClip;

    /// <summary>
    /// SpikeAbilityState reads this after its wind-up, so a replacement set before the strike
    /// already applies to the use in progress.
    /// </summary>
    public SceneObject SpikePrefab
    {
        get => _spikePrefab;
        set => _spikePrefab = value;
    }
}

public sealed class SpikeAbilityDataManifest : AbilityDataManifest
{
    [Serialized]
    private SpikeAbilityDataSet _spikeAbility = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _spikeAbility);
    }
}
