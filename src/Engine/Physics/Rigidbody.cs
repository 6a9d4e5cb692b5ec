namespace Engine;

/// <summary>A physics body made of all colliders on its object and its descendants.</summary>
public sealed partial class Rigidbody : PhysicsPart
{
    private const float MinMass = 1e-4f;

    /// <summary>In kilograms.</summary>
    [Serialized]
    private float _mass = 1;

    /// <summary>Moved by code only: collisions and gravity don't affect it.</summary>
    [Serialized]
    private bool _isKinematic;

    [Serialized]
    private bool _useGravity = true;

    /// <summary>Prevents collisions from rotating the body.</summary>
    [Serialized]
    private bool _freezeRotation;

    [Serialized]
    private FrozenAxes _frozenAxes;

    /// <summary>Smooths motion between steps, at up to one step of latency.</summary>
    [Serialized]
    private bool _interpolates;

    /// <summary>Enables continuous collision detection, for small and fast bodies.</summary>
    [Serialized]
    private bool _isContinuous;

    /// <summary>0 slides freely; it applies to all colliders of the body.</summary>
    [Serialized]
    private float _friction = 0.5f;

    [Serialized]
    private float _bounciness;

    /// <summary>The fraction of its velocity that the body loses per second.</summary>
    [Serialized]
    private float _damping;

    [Serialized]
    private float _angularDamping = 0.05f;

    private Vector3 _velocity;
    private Vector3 _angularVelocity;
    private BodyRequests _requests;

    public float Mass
    {
        get => Math.Max(_mass, MinMass);
        set
        {
            _mass = MathUtil.Finite(value, _mass);
            MarkMassDirty();
        }
    }

    /// <summary>
    /// A kinematic body is moved only by its transform, <see cref="MovePosition"/> and <see cref="MoveRotation"/>; it
    /// pushes other bodies and is never pushed.
    /// </summary>
    public bool IsKinematic
    {
        get => _isKinematic;
        set
        {
            if (_isKinematic == value)
                return;
            _isKinematic = value;
            ClearMotion();
            ApplySettings();
            if (Body is not null && value)
                Contacts.EndRemoved();
        }
    }

    public bool UseGravity
    {
        get => _useGravity;
        set => Set(ref _useGravity, value);
    }

    public bool FreezeRotation
    {
        get => _freezeRotation;
        set => Set(ref _freezeRotation, value);
    }

    public FrozenAxes FrozenAxes
    {
        get => _frozenAxes;
        set => Set(ref _frozenAxes, value);
    }

    public bool Interpolates
    {
        get => _interpolates;
        set => _interpolates = value;
    }

    public bool IsContinuous
    {
        get => _isContinuous;
        set => Set(ref _isContinuous, value);
    }

    /// <summary>
    /// In a contact the larger friction applies; against a static collider without a material, the body's own.
    /// </summary>
    public float Friction
    {
        get => _friction;
        set => Set(ref _friction, value);
    }

    /// <summary>From 0, no bounce, to 1, without loss of speed.</summary>
    public float Bounciness
    {
        get => _bounciness;
        set => Set(ref _bounciness, value);
    }

    public float Damping
    {
        get => _damping;
        set => Set(ref _damping, value);
    }

    public float AngularDamping
    {
        get => _angularDamping;
        set => Set(ref _angularDamping, value);
    }

    /// <summary>The velocity of the center of mass, in meters per second. Zero for a kinematic body.</summary>
    public Vector3 Velocity
    {
        get => Body is null ? _velocity : Body.Velocity;
        set
        {
            if (_isKinematic)
                return;
            _velocity = MathUtil.Finite(value, Vector3.Zero);
            if (Body is not null)
                Body.Velocity = _velocity;
        }
    }

    /// <summary>In radians per second, in world space.</summary>
    public Vector3 AngularVelocity
    {
        get => Body is null ? _angularVelocity : Body.AngularVelocity;
        set
        {
            if (_isKinematic)
                return;
            _angularVelocity = MathUtil.Finite(value, Vector3.Zero);
            if (Body is not null)
                Body.AngularVelocity = _angularVelocity;
        }
    }

    /// <summary>In radians per second; unlimited unless it is set.</summary>
    [field: Serialized]
    public float MaxAngularVelocity { get; set; } = float.MaxValue;

    /// <summary>The simulated position, without interpolation. Setting it teleports the body.</summary>
    public Vector3 Position
    {
        get => IsSimulated ? _currentPose.Position : Transform.Position;
        set => Transform.Position = value;
    }

    public Quaternion Rotation
    {
        get => IsSimulated ? _currentPose.Rotation : Transform.Rotation;
        set => Transform.Rotation = value;
    }

    /// <summary>In world space.</summary>
    public Vector3 CenterOfMass => Position + Vector3.Transform(_centerOfMass, Rotation);

    /// <summary>A body at rest sleeps until something touches or moves it.</summary>
    public bool IsSleeping => Body is { IsActive: false };

    private bool TakesForces => IsInPlay && !_isKinematic;

    private bool IsSimulated
    {
        get
        {
            if (Pending != PoseChange.None)
                PhysicsWorld.Sync();
            return Body is not null;
        }
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        ClearMotion();
        PhysicsWorld.Bodies.Add(this);
        RebindDescendants();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        PhysicsWorld.Bodies.Remove(this);
        foreach (var joint in Joints)
            joint.Release();
        for (var i = _colliders.Count - 1; i >= 0; i--)
        {
            var collider = _colliders[i];
            collider.Leave();
            collider.Note(PoseChange.Settings);
        }
        if (Body is not null)
            PhysicsWorld.Simulation.Remove(Body);
        Body = null;
        _requests = default;
    }

    public void AddForce(Vector3 force, ForceMode mode = ForceMode.Force)
    {
        if (TakesForces)
            _requests.VelocityChange += MathUtil.Finite(force, Vector3.Zero) * mode.SpeedFor(Mass);
    }

    /// <summary>Applies a force at a world position, which also adds torque.</summary>
    public void AddForceAt(Vector3 force, Vector3 point, ForceMode mode = ForceMode.Force)
    {
        AddForce(force, mode);
        AddTorque(Vector3.Cross(point - CenterOfMass, force) * (mode.SpeedFor(Mass) * Mass), ForceMode.Impulse);
    }

    public void AddTorque(Vector3 torque, ForceMode mode = ForceMode.Force)
    {
        if (!TakesForces)
            return;
        var change = MathUtil.Finite(torque, Vector3.Zero) * mode.SpeedFor(Mass);
        if (mode is ForceMode.Force or ForceMode.Impulse)
            _requests.AngularImpulse += change * Mass;
        else
            _requests.AngularVelocityChange += change;
    }

    /// <summary>Applies a force away from a point, falling off to zero at the radius.</summary>
    /// <param name="lift">Moves the apparent origin down by this distance, which throws bodies upward.</param>
    public void AddExplosionForce(
        float force,
        Vector3 center,
        float radius,
        float lift = 0,
        ForceMode mode = ForceMode.Force
    )
    {
        var nearest = CenterOfMass;
        var closest = float.PositiveInfinity;
        foreach (var collider in _colliders)
        {
            var point = collider.ClosestPoint(center);
            if (Vector3.DistanceSquared(point, center) is var distanceSquared && distanceSquared < closest)
                (nearest, closest) = (point, distanceSquared);
        }
        var distance = Vector3.Distance(nearest, center);
        if (radius > 0 && distance >= radius)
            return;
        var away = MathUtil.Normalized(CenterOfMass - center + Vector3.UnitY * lift);
        if (away == Vector3.Zero)
            away = Vector3.UnitY;
        AddForceAt(away * (radius > 0 ? force * (1 - distance / radius) : force), nearest, mode);
    }

    /// <summary>
    /// Moves the body in the next step. A kinematic body pushes others out of its way; a dynamic one teleports.
    /// </summary>
    public void MovePosition(Vector3 position) => _requests.Position = MathUtil.Finite(position, Position);

    public void MoveRotation(Quaternion rotation) => _requests.Rotation = MathUtil.Valid(rotation);

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        ApplySettings();
        Body?.SetActivationState(true);
    }
}
