using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Engine;

/// <summary>Lets physics move the object, with all colliders on it and below it.</summary>
public sealed class Rigidbody : PhysicsPart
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

    private readonly List<Collider> _colliders = [];
    private Rigidbody? _above;
    private bool _isUnbalanced;
    private bool _wasCarried;
    private int _shownIn;

    /// <summary>Where it truly is, where it was a step ago, and what its transform shows.</summary>
    private Stance _now;
    private Stance _last;
    private Stance _shown;
    private Vector3 _centreOfMass;

    private Vector3 _velocity;
    private Vector3 _angularVelocity;
    private BodyOrders _orders;

    /// <summary>The body in the simulation, while there is one.</summary>
    internal RigidBody? Body { get; private set; }

    internal List<Joint> Joints { get; } = [];

    public float Mass
    {
        get => Math.Max(_mass, Lightest);
        set
        {
            _mass = Maths.Finite(value, _mass);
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
            _velocity = Maths.Finite(value, Vector3.Zero);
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
            _angularVelocity = Maths.Finite(value, Vector3.Zero);
            if (Body is not null)
                Body.AngularVelocity = _angularVelocity;
        }
    }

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

    /// <summary>As seen from the object's place, in its rotation.</summary>
    internal Vector3 LocalCentreOfMass => _centreOfMass;

    /// <summary>In the world.</summary>
    public Vector3 CentreOfMass => Position + Vector3.Transform(_centreOfMass, Rotation);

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
        if (!TakesForces)
            return;
        _orders.Push += Maths.Finite(force, Vector3.Zero) * mode.SpeedFor(Mass);
        _orders.HasAny = true;
    }

    /// <summary>Pushes at a point of the world, which also turns the body.</summary>
    public void AddForceAt(Vector3 force, Vector3 point, ForceMode mode = ForceMode.Force)
    {
        AddForce(force, mode);
        AddTorque(Vector3.Cross(point - CentreOfMass, force) * (mode.SpeedFor(Mass) * Mass), ForceMode.Impulse);
    }

    public void AddTorque(Vector3 torque, ForceMode mode = ForceMode.Force)
    {
        if (!TakesForces)
            return;
        var share = Maths.Finite(torque, Vector3.Zero) * mode.SpeedFor(Mass);
        if (mode is ForceMode.Force or ForceMode.Impulse)
            _orders.Twist += share * Mass;
        else
            _orders.Spin += share;
        _orders.HasAny = true;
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
        var nearest = CentreOfMass;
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
        var away = Maths.Normalized(CentreOfMass - center + Vector3.UnitY * lift);
        if (away == Vector3.Zero)
            away = Vector3.UnitY;
        AddForceAt(away * (radius > 0 ? force * (1 - distance / radius) : force), nearest, mode);
    }

    /// <summary>Moves there in the next step. A kinematic body pushes aside what is in its way; others jump.</summary>
    public void MovePosition(Vector3 position)
    {
        _orders.Position = Maths.Finite(position, Position);
        _orders.HasAny = true;
    }

    public void MoveRotation(Quaternion rotation)
    {
        _orders.Rotation = Maths.Valid(rotation);
        _orders.HasAny = true;
    }

    internal override void Note(PoseChange change)
    {
        if (PhysicsWorld.IsShowing && !_isKinematic)
            _wasCarried = true;
        else
            base.Note(change);
    }

    /// <summary>Brings the simulation's body to what was written to the transform and the settings, or makes it.</summary>
    internal void Follow()
    {
        var changes = TakePending();
        _above = FindBody(Transform.Parent);
        if (Body is null)
        {
            Make();
            return;
        }
        var written = Stance.Of(Transform);
        var (position, rotation) = _now;
        if ((changes & PoseChange.Carried) != 0 && written != _shown)
        {
            var turn = written.Rotation * Quaternion.Conjugate(_shown.Rotation);
            position = written.Position + Vector3.Transform(position - _shown.Position, turn);
            rotation = rotation == _shown.Rotation ? written.Rotation : Maths.Valid(turn * rotation);
        }
        if ((changes & PoseChange.Position) != 0)
            position = written.Position;
        if ((changes & PoseChange.Rotation) != 0)
            rotation = written.Rotation;
        _shown = written;
        if (_now == new Stance(position, rotation))
            return;
        _now = _last = new Stance(position, rotation);
        PutBody();
    }

    internal void Take(Collider collider)
    {
        _colliders.Add(collider);
        Body!.AddShape(collider.Shape!, MassInertiaUpdateMode.Preserve);
        Unbalance();
    }

    internal void Drop(Collider collider)
    {
        _colliders.Remove(collider);
        Body?.RemoveShape(collider.Shape!, MassInertiaUpdateMode.Preserve);
        Unbalance();
    }

    /// <summary>Asks for weight and balance to be found anew.</summary>
    internal void Unbalance()
    {
        if (_isUnbalanced || Body is null)
            return;
        _isUnbalanced = true;
        PhysicsWorld.Unbalanced.Add(this);
    }

    /// <summary>Finds the centre of mass and the inertia of all solid parts.</summary>
    internal void Balance()
    {
        _isUnbalanced = false;
        if (Body is null)
            return;
        var (volume, centre) = (0f, Vector3.Zero);
        foreach (var collider in _colliders)
        {
            if (collider.IsTrigger)
                continue;
            volume += collider.Shape!.Volume;
            centre += collider.Shape.At * collider.Shape.Volume;
        }
        _centreOfMass = volume > 0 ? centre / volume : Vector3.Zero;
        foreach (var collider in _colliders)
            collider.Shape!.MeasureFrom(_centreOfMass);
        if (volume > 0)
            Body.SetMassInertia(Mass);
        else
            Body.SetMassInertia(Jitter2.LinearMath.JSymmetricMatrix.Identity * (Mass * 0.1f), Mass);
        PutBody();
        foreach (var collider in _colliders)
            PhysicsWorld.Simulation.DynamicTree.Update(collider.Shape!);
        foreach (var joint in Joints)
            joint.Loosen();
    }

    /// <summary>Hands the authored values to the simulation, which measures some of them by the step.</summary>
    internal void ApplySettings()
    {
        if (Body is not { } body)
            return;
        var type = _isKinematic ? MotionType.Kinematic : MotionType.Dynamic;
        if (body.MotionType != type)
            body.MotionType = type;
        body.AffectedByGravity = _useGravity;
        body.Friction = _friction;
        body.Restitution = Math.Clamp(_bounciness, 0, 1);
        body.EnableCcd = _isContinuous;
        body.Damping = (Lost(_damping), Lost(_angularDamping));
        var frozen = _frozenAxes | (_freezeRotation ? FrozenAxes.Rotation : FrozenAxes.None);
        body.AllowedMotion = MotionAxes.All & ~(MotionAxes)(int)frozen;

        static float Lost(float inSecond) => Math.Clamp(inSecond * Time.FixedDelta, 0, 1);
    }

    /// <summary>Carries out the pushes and moves that were asked for since the last step.</summary>
    internal void BeginStep(float seconds)
    {
        if (!_orders.HasAny || Body is null)
            return;
        if (_isKinematic)
        {
            // The orders stay until the step has brought the body there.
            var goal = _orders.From(_now);
            Body.Velocity = (goal.PointAt(_centreOfMass) - (Vector3)Body.Position) / seconds;
            Body.AngularVelocity = Turning(goal.Rotation * Quaternion.Conjugate(Body.Orientation)) / seconds;
            return;
        }
        if (_orders.Position is not null || _orders.Rotation is not null)
        {
            _now = _orders.From(_now);
            PutBody();
        }
        if (_orders.Push != Vector3.Zero)
            Body.Velocity = (Vector3)Body.Velocity + _orders.Push;
        if (_orders.Spin != Vector3.Zero || _orders.Twist != Vector3.Zero)
        {
            Vector3 turned = Jitter2.LinearMath.JVector.Transform(_orders.Twist, Body.Data.InverseInertiaWorld);
            Body.AngularVelocity = (Vector3)Body.AngularVelocity + _orders.Spin + turned;
        }
        _orders = default;
    }

    /// <summary>Reads where the step has brought the body.</summary>
    internal void EndStep()
    {
        if (Body is null)
            return;
        _last = _now;
        if (_isKinematic)
        {
            if (!_orders.HasAny)
                return;
            _now = _orders.From(_now);
            Halt();
            return;
        }
        if (!Body.IsActive)
            return;
        ref var data = ref Body.Data;
        Quaternion rotation = data.Orientation;
        var position = (Vector3)data.Position - Vector3.Transform(_centreOfMass, rotation);
        if (float.IsFinite(position.X + position.Y + position.Z + rotation.LengthSquared()))
        {
            _now = new Stance(position, rotation);
            return;
        }
        Log.Error($"{Name} was thrown out of the world and stands where it was", this);
        Halt();
        PutBody();
    }

    /// <summary>Puts the transform to the true pose, or between the last two when the body interpolates. Parents go first.</summary>
    internal void Show(float share, int round)
    {
        if (_shownIn == round)
            return;
        _shownIn = round;
        _above?.Show(share, round);
        if (Body is null)
            return;
        var stance = _interpolates && share < 1 ? Stance.Between(_last, _now, share) : _now;
        if (!_wasCarried && stance == _shown)
            return;
        _wasCarried = false;
        Transform.Place(stance.Position, stance.Rotation);
        _shown = stance;
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        ApplySettings();
    }

    private void Make()
    {
        Body = PhysicsWorld.Simulation.CreateRigidBody();
        Body.BeginCollide += Contacts.Begin;
        Body.EndCollide += Contacts.End;
        _now = _last = _shown = Stance.Of(Transform);
        ApplySettings();
        PutBody();
        Body.Velocity = _velocity;
        Body.AngularVelocity = _angularVelocity;
        Unbalance();
    }

    private void PutBody()
    {
        var centre = _now.PointAt(_centreOfMass);
        if ((Vector3)Body!.Position != centre)
            Body.Position = centre;
        if ((Quaternion)Body.Orientation != _now.Rotation)
            Body.Orientation = _now.Rotation;
    }

    /// <summary>No speed, and nothing that would give some.</summary>
    private void Halt()
    {
        _orders = default;
        (_velocity, _angularVelocity) = (Vector3.Zero, Vector3.Zero);
        if (Body is null)
            return;
        Body.Velocity = Vector3.Zero;
        Body.AngularVelocity = Vector3.Zero;
    }

    /// <summary>Lets parts that already stood below this body look for their place again.</summary>
    private void ResettleParts()
    {
        var parts = PhysicsWorld.Parts;
        SceneObject.GetComponentsInChildren(parts);
        foreach (var part in parts)
            if (part != this)
                part.Note(PoseChange.Settings);
        parts.Clear();
    }

    /// <summary>The axis times the angle, in radians, the short way round.</summary>
    private static Vector3 Turning(Quaternion turn)
    {
        if (turn.W < 0)
            turn = -turn;
        var axis = new Vector3(turn.X, turn.Y, turn.Z);
        var sine = axis.Length();
        return sine < 1e-6f ? axis * 2 : axis * (2 * MathF.Atan2(sine, turn.W) / sine);
    }
}
