using Jitter2.Dynamics;

namespace Engine;

// How the body keeps in step with the simulation.
public sealed partial class Rigidbody
{
    private readonly List<Collider> _colliders = [];
    private Rigidbody? _above;
    private bool _isUnbalanced;
    private bool _wasCarried;
    private int _shownIn;

    /// <summary>Where it truly is, where it was a step ago, and what its transform shows.</summary>
    private BodyPose _now;
    private BodyPose _last;
    private BodyPose _shown;
    private Vector3 _centerOfMass;

    /// <summary>The body in the simulation, while there is one.</summary>
    internal RigidBody? Body { get; private set; }

    internal List<Joint> Joints { get; } = [];

    /// <summary>As seen from the object's place, in its rotation.</summary>
    internal Vector3 LocalCenterOfMass => _centerOfMass;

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
        var written = BodyPose.Of(Transform);
        var (position, rotation) = _now;
        if ((changes & PoseChange.Carried) != 0 && written != _shown)
        {
            var turn = written.Rotation * Quaternion.Conjugate(_shown.Rotation);
            position = written.Position + Vector3.Transform(position - _shown.Position, turn);
            rotation = rotation == _shown.Rotation ? written.Rotation : MathUtil.Valid(turn * rotation);
        }
        if ((changes & PoseChange.Position) != 0)
            position = written.Position;
        if ((changes & PoseChange.Rotation) != 0)
            rotation = written.Rotation;
        _shown = written;
        if (_now == new BodyPose(position, rotation))
            return;
        _now = _last = new BodyPose(position, rotation);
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
        var (volume, center) = (0f, Vector3.Zero);
        foreach (var collider in _colliders)
        {
            if (collider.IsTrigger)
                continue;
            volume += collider.Shape!.Volume;
            center += collider.Shape.At * collider.Shape.Volume;
        }
        _centerOfMass = volume > 0 ? center / volume : Vector3.Zero;
        foreach (var collider in _colliders)
            collider.Shape!.MeasureFrom(_centerOfMass);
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
        if (Body is null)
            return;
        if (_isKinematic && _orders.HasMove)
        {
            // The orders stay until the step has brought the body there.
            var goal = _orders.From(_now);
            Body.Velocity = (goal.PointAt(_centerOfMass) - (Vector3)Body.Position) / seconds;
            Body.AngularVelocity = RotationVector(goal.Rotation * Quaternion.Conjugate(Body.Orientation)) / seconds;
            return;
        }
        if (_orders.HasMove)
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
        if (MaxAngularVelocity < float.MaxValue && AngularVelocity.Length() > MaxAngularVelocity)
            AngularVelocity = MathUtil.Normalized(AngularVelocity) * MaxAngularVelocity;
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
            if (!_orders.HasMove)
                return;
            _now = _orders.From(_now);
            Halt();
            return;
        }
        if (!Body.IsActive)
            return;
        ref var data = ref Body.Data;
        Quaternion rotation = data.Orientation;
        var position = (Vector3)data.Position - Vector3.Transform(_centerOfMass, rotation);
        if (float.IsFinite(position.X + position.Y + position.Z + rotation.LengthSquared()))
        {
            _now = new BodyPose(position, rotation);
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
        var pose = _interpolates && share < 1 ? BodyPose.Between(_last, _now, share) : _now;
        if (!_wasCarried && pose == _shown)
            return;
        _wasCarried = false;
        Transform.Place(pose.Position, pose.Rotation);
        _shown = pose;
    }

    private void Make()
    {
        Body = PhysicsWorld.Simulation.CreateRigidBody();
        Body.BeginCollide += Contacts.Begin;
        Body.EndCollide += Contacts.End;
        _now = _last = _shown = BodyPose.Of(Transform);
        ApplySettings();
        PutBody();
        Body.Velocity = _velocity;
        Body.AngularVelocity = _angularVelocity;
        Unbalance();
    }

    private void PutBody()
    {
        var center = _now.PointAt(_centerOfMass);
        if ((Vector3)Body!.Position != center)
            Body.Position = center;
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
    private static Vector3 RotationVector(Quaternion turn)
    {
        if (turn.W < 0)
            turn = -turn;
        var axis = new Vector3(turn.X, turn.Y, turn.Z);
        var sine = axis.Length();
        return sine < 1e-6f ? axis * 2 : axis * (2 * MathF.Atan2(sine, turn.W) / sine);
    }
}
