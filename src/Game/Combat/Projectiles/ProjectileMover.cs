namespace Game;

/// <summary>A pooled bullet: flies straight or homes on a target, and hits the first thing that it touches.</summary>
public sealed class ProjectileMover : DirezizGameModeBehaviour, IStepTick, ICollisionEnter
{
    private const float Lifetime = 3;

    [Serialized]
    private MainToMainEventSignalContainer _physicalHitEvent;

    /// <summary>Meters per second. A homing bullet covers this fraction of the remaining distance per second instead.</summary>
    [Serialized]
    public float speed = 15;

    [Serialized]
    private float _speedMultiplier = 1;

    /// <summary>Distance from the struck surface at which effects appear.</summary>
    [Serialized]
    public float hitOffset;

    /// <summary>Effects face back along the flight instead of along the surface normal.</summary>
    [Serialized]
    public bool UseFirePointRotation;

    /// <summary>Fixed Euler rotation of effects, unless zero.</summary>
    [Serialized]
    public Vector3 rotationOffset;

    /// <summary>The impact effect.</summary>
    [Serialized]
    public SceneObject? hit;

    /// <summary>A second impact effect, for anything outside the Obstacle layer.</summary>
    [Serialized]
    public SceneObject? blood;

    /// <summary>The muzzle flash.</summary>
    [Serialized]
    public SceneObject? flash;

    /// <summary>Trails that stay behind at the impact.</summary>
    [Serialized]
    public SceneObject?[] Detached = [];

    private readonly List<Collider> _currentlyIgnoredColliders = [];
    private Rigidbody _rigidbody;
    private Collider _projectileCollider;
    private GOPoolMember _member;
    private Trails _trails;
    private float _storeSpeed;
    private float _age;

    public IMainBehaviour? Owner { get; set; }

    public IMainBehaviour? Applier { get; set; }

    /// <summary>What the bullet homes on; cleared when it returns to its pool.</summary>
    public Transform? Target { get; set; }

    public float SpeedMultiplier
    {
        get => _speedMultiplier;
        set => _speedMultiplier = value;
    }

    public override void OnGameModeInitialize(bool wasInitialized) => _storeSpeed = speed;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _rigidbody = GetComponent<Rigidbody>()!;
        _projectileCollider = GetComponent<Collider>()!;
        _member = GetComponent<GOPoolMember>()!;
        _trails = new Trails(Detached);
    }

    protected override void OnEnabled()
    {
        if (speed == 0)
            speed = _storeSpeed;
        _rigidbody.FrozenAxes = FrozenAxes.None;
        _trails.Reattach();
        _age = 0;
    }

    protected override void OnDisabled() => Target = null;

    protected override void OnValidDestroy() => _trails.DestroyWhenFaded();

    void IStepTick.StepTick()
    {
        // The pool enables a bullet before the shooter positions it, so the flash waits for the first step.
        if (_age == 0 && Alive(flash))
            DefaultPoolProvider.Retrieve(flash, Transform.Position, Transform.Rotation);
        _age += Time.FixedDelta;
        if (_age >= Lifetime)
            _member.ReturnPool();
        else if (Alive(Target))
            _rigidbody.MovePosition(
                Vector3.Lerp(_rigidbody.Position, Target.Position, Math.Clamp(speed * Time.FixedDelta, 0, 1))
            );
        else if (speed != 0)
            _rigidbody.Velocity = Transform.Forward * (speed * _speedMultiplier);
    }

    void ICollisionEnter.CollisionEnter(Contact contact)
    {
        var struck = contact.OtherRoot;
        if (VDebug.LogsEnabled)
            VDebug.Log($"collidedwith : {struck}");
        _rigidbody.FrozenAxes = FrozenAxes.All;
        _storeSpeed = speed;

        SpawnImpact(hit, contact);
        // Parent the trails to the pool, like the bullet, so that they also survive a scene change.
        _trails.Detach(Transform.Parent);
        if (struck.SceneObject.Layer != Layers.Named("Obstacle"))
            SpawnImpact(blood, contact);
        if (struck.TryGetComponent<IMainBehaviour>(out var main) && main != Owner)
            _physicalHitEvent.Raise(new(Applier, Owner, main, new() { SourcePoint = Transform.Position }));
        _member.ReturnPool();
    }

    /// <summary>Passes through this collider, and no longer through those ignored before.</summary>
    public void SetIgnoredCollider(Collider? collider)
    {
        RestoreCollisions();
        Ignore(collider);
    }

    public void SetIgnoredColliders(List<Collider> colliders)
    {
        RestoreCollisions();
        foreach (var collider in colliders)
            Ignore(collider);
    }

    private void RestoreCollisions()
    {
        foreach (var collider in _currentlyIgnoredColliders)
            if (Alive(collider))
                Physics.Ignore(_projectileCollider, collider, false);
        _currentlyIgnoredColliders.Clear();
    }

    private void Ignore(Collider? collider)
    {
        if (!Alive(collider))
            return;
        Physics.Ignore(_projectileCollider, collider);
        _currentlyIgnoredColliders.Add(collider);
    }

    private void SpawnImpact(SceneObject? effect, in Contact contact)
    {
        if (!Alive(effect))
            return;
        var rotation =
            UseFirePointRotation ? Transform.Rotation * MathUtil.Euler(0, 180, 0)
            : rotationOffset != Vector3.Zero ? MathUtil.Euler(rotationOffset)
            : MathUtil.LookRotation(contact.Normal);
        DefaultPoolProvider.Retrieve(effect, contact.Point + contact.Normal * hitOffset, rotation);
    }
}
