namespace Game;

/// <summary>The data of both plants. A cactus leaves the tentacle's fields unset.</summary>
public sealed class FlytrapDataSet : MBDataSet
{
    [Serialized]
    private AnimationPlayer _clipster;

    [Serialized]
    private ClipTransition _growAnimation;

    [Serialized]
    private ClipTransition _wiltingAnimation;

    /// <summary>Animates the sprout, which gets "Wilt" when the plant grows and "Grow" when it wilts.</summary>
    [Serialized]
    private Animator _plantAnimator;

    /// <summary>The sprout.</summary>
    [Serialized]
    private SceneObject _plantTopObject;

    /// <summary>Shown where the tentacle hits.</summary>
    [Serialized]
    private SceneObject? _explosionFx;

    /// <summary>The grown plant.</summary>
    [Serialized]
    private SceneObject _flyTrapModel;

    [Serialized]
    private AudioSource? _audioSource;

    [Serialized]
    private AudioClip? _tentacleHitSound;

    [Serialized]
    private AudioClip? _tentacleHitSound2;

    [Serialized]
    private AudioClip? _tentacleWooshSound;

    /// <summary>The point that the tip follows.</summary>
    [Serialized]
    private Transform? _tentacleTarget;

    /// <summary>Bends the stalk.</summary>
    [Serialized]
    public Tail? TailRig;

    /// <summary>Where the tip rests.</summary>
    [Serialized]
    public Transform? TentFirstPos;

    [Serialized]
    private float _attackRange;

    public AnimationPlayer Clipster => _clipster;

    public ClipTransition GrowAnimation => _growAnimation;

    public ClipTransition WiltingAnimation => _wiltingAnimation;

    public Animator PlantAnimator => _plantAnimator;

    public SceneObject PlantTopObject => _plantTopObject;

    public SceneObject? ExplosionFx => _explosionFx;

    public SceneObject FlyTrapModel => _flyTrapModel;

    public AudioSource? AudioSource => _audioSource;

    public AudioClip? TentacleHitSound => _tentacleHitSound;

    public AudioClip? TentacleHitSound2 => _tentacleHitSound2;

    public AudioClip? TentacleWooshSound => _tentacleWooshSound;

    public Transform? TentacleTarget => _tentacleTarget;

    public float AttackRange => _attackRange;

    /// <summary>Never cleared: a plant that is taken again is ready at once.</summary>
    public bool GrowingCompleted { get; set; }
}
