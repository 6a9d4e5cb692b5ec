namespace Game;

/// <summary>
/// Flies to one main, through any obstacle, and destroys itself on arrival or when its target is destroyed.
/// </summary>
public abstract class HomingMissile : Component, IFrameTick
{
    /// <summary>Meters per second.</summary>
    [Serialized]
    public float speed = 15;

    /// <summary>The impact effect. A missile without one deals no damage.</summary>
    [Serialized]
    public SceneObject? hit;

    /// <summary>The launch effect.</summary>
    [Serialized]
    public SceneObject? flash;

    [Serialized]
    public AudioClip? HitAudioClip;

    [Serialized]
    public AudioClip? MissileFlyingClip;

    /// <summary>Plays the impact sound, which outlasts the missile.</summary>
    [Serialized]
    private VarField<AudioSourceCVK, AudioSource> _audioSource = new();

    [Serialized]
    private AudioSource _localAudioSource;

    /// <summary>Trails that stay behind when the missile ends.</summary>
    [Serialized]
    public SceneObject?[] Detached = [];

    /// <summary>Largest sideways deviation, in degrees.</summary>
    [Serialized]
    public float sideAngle = 25;

    /// <summary>Largest upward deviation, in degrees.</summary>
    [Serialized]
    public float upAngle = 20;

    [Serialized]
    private MainToMainEventSignalContainer _physicalHitEvent;

    private Transform? _target;
    private Vector3 _targetOffset;

    public IMainBehaviour? TargetMain { get; set; }

    public IMainBehaviour? Owner { get; set; }

    public IMainBehaviour? Applier { get; set; }

    /// <summary>Degrees above the direct line, chosen at random on launch.</summary>
    protected float RandomUpAngle { get; private set; }

    protected float RandomSideAngle { get; private set; }

    private Vector3 Aim => _target!.Position + _targetOffset;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        FlashEffect();
        newRandom();
        _audioSource.Get(null);
        _localAudioSource.Clip = MissileFlyingClip;
        _localAudioSource.Play();
        if (Alive(_target))
            Launch(_target.Position);
    }

    void IFrameTick.FrameTick()
    {
        if (!Alive(_target))
            End();
        else if (Advance(Aim))
            HitTarget();
    }

    public void UpdateTarget(Transform target, Vector3 offset) => (_target, _targetOffset) = (target, offset);

    public void FlashEffect() => TimedEffect.Spawn(flash, Transform.Position, Transform.Rotation);

    public void newRandom() =>
        (RandomUpAngle, RandomSideAngle) = (Rng.Range(0, upAngle), Rng.Range(-sideAngle, sideAngle));

    public void HitTarget()
    {
        if (Alive(hit))
        {
            var point = Aim;
            Damage();
            _localAudioSource.Stop();
            _audioSource.Value?.PlayOneShot(HitAudioClip);
            TimedEffect.Spawn(hit, point, Transform.Rotation);
        }
        End();
    }

    public void Damage() =>
        _physicalHitEvent.Raise(new(Applier, Owner, TargetMain, new() { SourcePoint = Transform.Position }));

    protected virtual void Launch(Vector3 targetPosition) { }

    /// <summary>Flies for one frame; returns true on arrival.</summary>
    protected abstract bool Advance(Vector3 aim);

    private void End()
    {
        var trails = new Trails(Detached);
        trails.Detach(null);
        trails.DestroyWhenFaded();
        Destroy(SceneObject);
    }
}
