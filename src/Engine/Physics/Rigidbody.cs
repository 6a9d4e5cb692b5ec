namespace Engine;

/// <summary>Lets physics move the object, with all colliders on it and below it.</summary>
public sealed partial class Rigidbody : PhysicsPart
{
    private const float Lightest = 1e-4f;

    [Serialized]
    private float _mass = 1;

    [Serialized]
    private bool _isKinematic;

    [Serialized]
    private bool _useGravity = true;

    /// <summary>Keeps the body from being turned by what it touches.</summary>
    [Serialized]
    private bool _freezeRotation;

    [Serialized]
    private FrozenAxes _frozenAxes;

    /// <summary>Moves smoothly between steps, up to one step late.</summary>
    [Serialized]
    private bool _interpolates;

    /// <summary>For the small and fast: hits also what lies between two steps.</summary>
    [Serialized]
    private bool _isContinuous;

    [Serialized]
    private float _friction = 0.5f;

    [Serialized]
    private float _bounciness;

    /// <summary>Part of the speed that is lost in a second.</summary>
    [Serialized]
    private float _damping;

    [Serialized]
    private float _angularDamping = 0.05f;

    private Vector3 _velocity;
    private Vector3 _angularVelocity;
    private BodyOrders _orders;

    public float Mass
    {
        get => Math.Max(_mass, Lightest);
        set
        {
            _mass = MathUtil.Finite(value, _mass);
            Unbalance();
        }
    }

    /// <summary>Moved by its transform, <see cref="MovePosition"/> and <see cref="MoveRotation"/> alone; it pushes others and nothing pushes it.</summary>
    public bool IsKinematic
    {
        get => _isKinematic;
        set
        {
            if (_isKinematic == value)
                return;
            _isKinematic = value;
            Halt();
            ApplySettings();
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

    /// <summary>The rougher one of two touching bodies counts; standing ground takes that of the body.</summary>
    public float Friction
    {
        get => _friction;
        set => Set(ref _friction, value);
    }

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

    /// <summary>Of the centre of mass, in metres a second. A kinematic body has none.</summary>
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

    /// <summary>In radians a second about the world's axes.</summary>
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

    /// <summary>Where the body truly is, whatever blended pose its transform shows. Writing it jumps there.</summary>
    public Vector3 Position
    {
        get => IsFollowing ? _now.Position : Transform.Position;
        set => Transform.Position = value;
    }

    public Quaternion Rotation
    {
        get => IsFollowing ? _now.Rotation : Transform.Rotation;
        set => Transform.Rotation = value;
    }

    /// <summary>In the world.</summary>
    public Vector3 CenterOfMass => Position + Vector3.Transform(_centerOfMass, Rotation);

    /// <summary>A body at rest sleeps until something touches or moves it.</summary>
    public bool IsSleeping => Body is { IsActive: false };

    private bool TakesForces => IsInPlay && !_isKinematic;

    private bool IsFollowing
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
        Halt();
        PhysicsWorld.Bodies.Add(this);
        ResettleParts();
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
        _orders = default;
    }

    public void AddForce(Vector3 force, ForceMode mode = ForceMode.Force)
    {
        if (TakesForces)
            _orders.Push += MathUtil.Finite(force, Vector3.Zero) * mode.SpeedFor(Mass);
    }

    /// <summary>Pushes at a point of the world, which also turns the body.</summary>
    public void AddForceAt(Vector3 force, Vector3 point, ForceMode mode = ForceMode.Force)
    {
        AddForce(force, mode);
        AddTorque(Vector3.Cross(point - CenterOfMass, force) * (mode.SpeedFor(Mass) * Mass), ForceMode.Impulse);
    }

    public void AddTorque(Vector3 torque, ForceMode mode = ForceMode.Force)
    {
        if (!TakesForces)
            return;
        var share = MathUtil.Finite(torque, Vector3.Zero) * mode.SpeedFor(Mass);
        if (mode is ForceMode.Force or ForceMode.Impulse)
            _orders.Twist += share * Mass;
        else
            _orders.Spin += share;
    }

    /// <summary>Pushes away from a point, less with distance and not at all beyond the radius.</summary>
    /// <param name="lift">How far below its place the blast seems to come from, which throws things up.</param>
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
            if (Vector3.DistanceSquared(point, center) is var far && far < closest)
                (nearest, closest) = (point, far);
        }
        var distance = Vector3.Distance(nearest, center);
        if (radius > 0 && distance >= radius)
            return;
        var away = MathUtil.Normalized(CenterOfMass - center + Vector3.UnitY * lift);
        if (away == Vector3.Zero)
            away = Vector3.UnitY;
        AddForceAt(away * (radius > 0 ? force * (1 - distance / radius) : force), nearest, mode);
    }

    /// <summary>Moves there in the next step. A kinematic body pushes aside what is in its way; others jump.</summary>
    public void MovePosition(Vector3 position) => _orders.Position = MathUtil.Finite(position, Position);

    public void MoveRotation(Quaternion rotation) => _orders.Rotation = MathUtil.Valid(rotation);

    private void Set<T>(ref T field, T value)
    {
        field = value;
        ApplySettings();
    }
}
