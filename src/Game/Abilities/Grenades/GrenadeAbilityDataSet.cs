namespace Game;

/// <summary>Grenade, animation and sound of a throw or a drop.</summary>
public sealed class GrenadeAbilityDataSet : MBDataSet
{
    [Serialized]
    private ClipsterPlayData _abilityAnimPlay;

    [Serialized]
    private AudioSource _audioSource;

    [Serialized]
    private AudioClip _launchClip;

    /// <summary>Carries a <see cref="Grenade"/>.</summary>
    [Serialized]
    private SceneObject _grenadePrefab;

    public ClipsterPlayData AbilityAnimPlay => _abilityAnimPlay;

    public AudioSource AudioSource => _audioSource;

    public AudioClip LaunchClip => _launchClip;

    public SceneObject GrenadePrefab
    {
        get => _grenadePrefab;
        set => _grenadePrefab = value;
    }
}
