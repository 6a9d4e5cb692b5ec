namespace Game;

public sealed class LaserObstacleDataSet : MBDataSet
{
    /// <summary>Layers that stop a beam, and whose mains it hits.</summary>
    [Serialized]
    private LayerMask _blockLayerMask;

    /// <summary>Seconds for which cycling beams stay on.</summary>
    [Serialized]
    private float _laserIntervalTime;

    /// <summary>Seconds for which cycling beams stay off.</summary>
    [Serialized]
    private float _laserDisableIntervalTime;

    /// <summary>Seconds between two hits, shared by all beams.</summary>
    [Serialized]
    private float _laserDamageCooldown;

    /// <summary>Easing rate of the beams' width, per second.</summary>
    [Serialized]
    public float LaserDissolveSpeed;

    [Serialized]
    public AudioSource? AudioSource;

    /// <summary>Played at each hit.</summary>
    [Serialized]
    public AudioClip? ElectrocuteSoundClip;

    /// <summary>Played each time the beams switch on.</summary>
    [Serialized]
    public AudioClip? ElectricitySoundClip;

    /// <summary>Each of its children has a line renderer and casts a beam forward.</summary>
    [Serialized]
    private SceneObject _laserPointsGO;

    public LayerMask BlockLayerMask => _blockLayerMask;

    public float LaserIntervalTime => _laserIntervalTime;

    public float LaserDisableIntervalTime => _laserDisableIntervalTime;

    public float LaserDamageCooldown => _laserDamageCooldown;

    public SceneObject LaserPointsGO => _laserPointsGO;
}
