namespace Game;

/// <summary>Bullet, aim line and sounds of the sniper rifle.</summary>
public sealed class SniperAbilityDataSet : MBDataSet
{
    [Serialized]
    private AudioSource _audioSource;

    /// <summary>The shot sound.</summary>
    [Serialized]
    private AudioClip _clip;

    /// <summary>Plays until the first shot.</summary>
    [Serialized]
    private AudioClip _chargingClip;

    [Serialized]
    private LineRenderer _lineRenderer;

    /// <summary>Seconds to the first shot, and between shots.</summary>
    [Serialized]
    public float shootDelay;

    [Serialized]
    public SceneObject bulletPrefab;

    public AudioSource AudioSource => _audioSource;

    public AudioClip Clip => _clip;

    public AudioClip ChargingClip => _chargingClip;

    public LineRenderer LineRenderer => _lineRenderer;
}
