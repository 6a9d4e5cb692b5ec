namespace Game;

/// <summary>Animation, sound and hit effect of the stab, the katana and the thorn burst.</summary>
public sealed class StabAbilityDataSet : MBDataSet
{
    [Serialized]
    private SceneObject? _bloodParticlePrefab;

    [Serialized]
    private ClipsterPlayData _abilityAnimPlay;

    [Serialized]
    private AudioSource _audioSource;

    /// <summary>The strike sound.</summary>
    [Serialized]
    private AudioClip _clip;

    public SceneObject? BloodParticlePrefab => _bloodParticlePrefab;

    public ClipsterPlayData AbilityAnimPlay => _abilityAnimPlay;

    public AudioSource AudioSource => _audioSource;

    public AudioClip Clip => _clip;
}
