using Jitter2.Dynamics;

namespace Engine;

// Synchronization between the body and the simulation.
public sealed partial class Rigidbody
{
    private readonly List<Collider> _colliders = [];
    private Rigidbody? _parentBody;
    private bool _isMassDirty;
    private bool _parentMoved;
    private int _lastWritePass;

    /// <summary>The simulated pose, the previous step's pose, and the pose last written to the transform.</summary>
    private BodyPose _currentPose;
    private BodyPose _previousPose;
    private BodyPose _transformPose;
    private Vector3 _centerOfMass;

    /// <summary>The simulation's body; null while it is not simulated.</summary>
    internal RigidBody? Body { get; private set; }

    internal List<Joint> Joints { get; } = [];

    /// <summary>Relative to the object's position and rotation.</summary>
    internal Vector3 LocalCenterOfMass => _centerOfMass;

    internal override void Note(PoseChange change)
    {
        if (PhysicsWorld.IsWritingTransforms && !_isKinematic)
            _parentMoved = true;
        else
            base.Note(change);
    }

    /// <summary>Creates the simulation's body, or applies pending transform and setting changes to it.</summary>
    internal void Follow()
    {
        var changes = TakePending();
        _parentBody = FindBody(Transform.Parent);
        if (Body is null)
        {
            CreateBody();
            return;
        }
        var written = BodyPose.Of(Transform);
        var (position, rotation) = _currentPose;
        if ((changes & PoseChange.Ancestor) != 0 && written != _transformPose)
        {
            var deltaRotation = written.Rotation * Quaternion.Conjugate(_transformPose.Rotation);
            position = written.Position + Vector3.Transform(position - _transformPose.Position, deltaRotation);
            rotation =
                rotation == _transformPose.Rotation ? written.Rotation : MathUtil.Valid(deltaRotation * rotation);
        }
        if ((changes & PoseChange.Position) != 0)
            position = written.Position;
        if ((changes & PoseChange.Rotation) != 0)
            rotation = written.Rotation;
        _transformPose = written;
        if (_currentPose == new BodyPose(position, rotation))
            return;
        // A body that is rotated every frame still moves smoothly between steps.
        _previousPose = new BodyPose(
            position == _currentPose.Position ? _previousPose.Position : position,
            rotation == _currentPose.Rotation ? _previousPose.Rotation : rotation
        );
        _currentPose = new BodyPose(position, rotation);
        WriteBodyPose();
    }

    internal void Take(Collider collider)
    {
        _colliders.Add(collider);
        Body!.AddShape(collider.Shape!, MassInertiaUpdateMode.Preserve);
        Body.SetActivationState(true);
        MarkMassDirty();
    }

    internal void Drop(Collider collider)
    {
        _colliders.Remove(collider);
        Body?.RemoveShape(collider.Shape!, MassInertiaUpdateMode.Preserve);
        MarkMassDirty();
    }

    /// <summary>Must be called when a collider has changed its size or its pose on the body.</summary>
    internal void ShapeChanged(Collider collider)
    {
        MarkMassDirty();
        if (collider.IsTrigger)
            return;
        Body!.ClearContactCache();
        Body.SetActivationState(true);
    }

    /// <summary>Marks the mass properties for recalculation.</summary>
    internal void MarkMassDirty()
    {
        if (_isMassDirty || Body is null)
            return;
        _isMassDirty = true;
        PhysicsWorld.MassDirty.Add(this);
    }

    /// <summary>Computes the center of mass and inertia from all solid colliders.</summary>
    internal void UpdateMass()
    {
        _isMassDirty = false;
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
            collider.Shape!.SetCenterOfMass(_centerOfMass);
        if (volume > 0)
            Body.SetMassInertia(Mass);
        else
            Body.SetMassInertia(Jitter2.LinearMath.JSymmetricMatrix.Identity * (Mass * 0.1f), Mass);
        WriteBodyPose();
        foreach (var collider in _colliders)
            PhysicsWorld.Simulation.DynamicTree.Update(collider.Shape!);
        foreach (var joint in Joints)
            joint.Disconnect();
    }

    /// <summary>Copies the authored settings to the simulation; some of them depend on the step length.</summary>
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
        body.Damping = (DampingPerStep(_damping), DampingPerStep(_angularDamping));
        // A kinematic body moves only where it is sent, so that no axis has to be frozen.
        var frozen =
            _isKinematic ? FrozenAxes.None
            : _freezeRotation ? _frozenAxes | FrozenAxes.Rotation
            : _frozenAxes;
        body.AllowedMotion = MotionAxes.All & ~(MotionAxes)(int)frozen;

        static float DampingPerStep(float perSecond) => Math.Clamp(perSecond * Time.FixedDelta, 0, 1);
    }

    /// <summary>Applies the forces and moves requested since the last step.</summary>
    internal void BeginStep(float seconds)
    {
        if (Body is null)
            return;
        if (_isKinematic && _requests.HasMove)
        {
            // The request stays pending until the step has moved the body there.
            var goal = _requests.TargetPose(_currentPose);
            Body.Velocity = (goal.PointAt(_centerOfMass) - (Vector3)Body.Position) / seconds;
            Body.AngularVelocity = RotationVector(goal.Rotation * Quaternion.Conjugate(Body.Orientation)) / seconds;
            return;
        }
        if (_requests.HasMove)
        {
            _currentPose = _requests.TargetPose(_currentPose);
            WriteBodyPose();
        }
        if (_requests.VelocityChange != Vector3.Zero)
            Body.Velocity = (Vector3)Body.Velocity + _requests.VelocityChange;
        if (_requests.AngularVelocityChange != Vector3.Zero || _requests.AngularImpulse != Vector3.Zero)
        {
            Vector3 angularChange = Jitter2.LinearMath.JVector.Transform(
                _requests.AngularImpulse,
                Body.Data.InverseInertiaWorld
            );
            Body.AngularVelocity = (Vector3)Body.AngularVelocity + _requests.AngularVelocityChange + angularChange;
        }
        if (MaxAngularVelocity < float.MaxValue && AngularVelocity.Length() > MaxAngularVelocity)
            AngularVelocity = MathUtil.Normalized(AngularVelocity) * MaxAngularVelocity;
        _requests = default;
    }

    /// <summary>Reads the body's pose after the step.</summary>
    internal void EndStep()
    {
        if (Body is null)
            return;
        _previousPose = _currentPose;
        if (_isKinematic)
        {
            if (!_requests.HasMove)
                return;
            _currentPose = _requests.TargetPose(_currentPose);
            ClearMotion();
            return;
        }
        if (!Body.IsActive)
            return;
        ref var data = ref Body.Data;
        Quaternion rotation = data.Orientation;
        var position = (Vector3)data.Position - Vector3.Transform(_centerOfMass, rotation);
        if (float.IsFinite(position.X + position.Y + position.Z + rotation.LengthSquared()))
        {
            _currentPose = new BodyPose(position, rotation);
            return;
        }
        Log.Error($"{Name} got a non-finite pose and was reset to its last valid one", this);
        ClearMotion();
        WriteBodyPose();
    }

    /// <summary>Writes the simulated or interpolated pose to the transform, parents first.</summary>
    internal void Show(float fraction, int pass)
    {
        if (_lastWritePass == pass)
            return;
        _lastWritePass = pass;
        _parentBody?.Show(fraction, pass);
        if (Body is null)
            return;
        var pose =
            _interpolates && fraction < 1 ? BodyPose.Between(_previousPose, _currentPose, fraction) : _currentPose;
        if (!_parentMoved && pose == _transformPose)
            return;
        _parentMoved = false;
        Transform.SetPose(pose.Position, pose.Rotation);
        _transformPose = pose;
    }

    private void CreateBody()
    {
        Body = PhysicsWorld.Simulation.CreateRigidBody();
        Body.BeginCollide += Contacts.Begin;
        Body.EndCollide += Contacts.End;
        _currentPose = _previousPose = _transformPose = BodyPose.Of(Transform);
        ApplySettings();
        WriteBodyPose();
        Body.Velocity = _velocity;
        Body.AngularVelocity = _angularVelocity;
        MarkMassDirty();
    }

    private void WriteBodyPose()
    {
        var center = _currentPose.PointAt(_centerOfMass);
        if ((Vector3)Body!.Position != center)
            Body.Position = center;
        if ((Quaternion)Body.Orientation != _currentPose.Rotation)
            Body.Orientation = _currentPose.Rotation;
    }

    /// <summary>Clears the velocities and all pending forces and moves.</summary>
    private void ClearMotion()
    {
        _requests = default;
        (_velocity, _angularVelocity) = (Vector3.Zero, Vector3.Zero);
        if (Body is null)
            return;
        Body.Velocity = Vector3.Zero;
        Body.AngularVelocity = Vector3.Zero;
    }

    /// <summary>Makes existing descendants look up their owning body again.</summary>
    private void RebindDescendants()
    {
        var parts = PhysicsWorld.Parts;
        SceneObject.GetComponentsInChildren(parts);
        foreach (var part in parts)
            if (part != this)
                part.Note(PoseChange.Settings);
        parts.Clear();
    }

    /// <summary>The axis times the angle in radians, along the shortest arc.</summary>
    private static Vector3 RotationVector(Quaternion deltaRotation)
    {
        if (deltaRotation.W < 0)
            deltaRotation = -deltaRotation;
        var axis = new Vector3(deltaRotation.X, deltaRotation.Y, deltaRotation.Z);
        var sine = axis.Length();
        return sine < 1e-6f ? axis * 2 : axis * (2 * MathF.Atan2(sine, deltaRotation.W) / sine);
    }
}
