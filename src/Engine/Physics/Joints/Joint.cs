using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>Connects this object's body to another body, or to the world at its current position.</summary>
/// <remarks>The rest pose is the authored relative pose, regardless of the bodies' poses when the joint is
/// enabled.</remarks>
public abstract class Joint : Component
{
    [Serialized]
    private Rigidbody? _connectedBody;

    /// <summary>The pivot, in this object's local space.</summary>
    [Serialized]
    private Vector3 _anchor;

    /// <summary>Main axis, in this object's space.</summary>
    [Serialized]
    private Vector3 _axis = Vector3.UnitX;

    /// <summary>Whether the two bodies also collide with each other.</summary>
    [Serialized]
    private bool _collides;

    private readonly List<Constraint> _constraints = [];
    private Rigidbody? _own;
    private Rigidbody? _other;
    private Vector3 _restPosition;
    private Quaternion _restRotation = Quaternion.Identity;
    private bool _isDirty;

    public Rigidbody? ConnectedBody
    {
        get => _connectedBody;
        set
        {
            _connectedBody = value;
            RecordRestPose();
            Disconnect();
        }
    }

    public Vector3 Anchor
    {
        get => _anchor;
        set => Set(ref _anchor, value);
    }

    public Vector3 Axis
    {
        get => _axis;
        set => Set(ref _axis, value);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        RecordRestPose();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Disconnect();
    }

    protected override void WhenDisabled()
    {
        Release();
        _own?.Joints.Remove(this);
        _other?.Joints.Remove(this);
        (_own, _other) = (null, null);
        base.WhenDisabled();
    }

    /// <summary>
    /// Creates the constraints with <see cref="Add"/>. The bodies are in their rest pose while this runs.
    /// </summary>
    /// <param name="anchor">In world space.</param>
    /// <param name="axis">In world space, normalized.</param>
    private protected abstract void Build(Vector3 anchor, Vector3 axis);

    private protected T Add<T>()
        where T : Constraint, new()
    {
        var other = _other?.Body ?? PhysicsWorld.Simulation.NullBody;
        var constraint = PhysicsWorld.Simulation.CreateConstraint<T>(_own!.Body!, other);
        _constraints.Add(constraint);
        return constraint;
    }

    protected void Set<T>(ref T field, T value)
    {
        field = value;
        Disconnect();
    }

    internal bool Keeps(Rigidbody a, Rigidbody b) =>
        !_collides && ((a == _own && b == _other) || (a == _other && b == _own));

    /// <summary>Marks the joint for rebuilding.</summary>
    internal void Disconnect()
    {
        if (_isDirty || !IsInPlay)
            return;
        _isDirty = true;
        PhysicsWorld.LooseJoints.Add(this);
    }

    internal void Release()
    {
        foreach (var constraint in _constraints)
            if (constraint.IsValid)
                PhysicsWorld.Simulation.Remove(constraint);
        _constraints.Clear();
    }

    /// <summary>Builds the constraints if both bodies are in the simulation.</summary>
    internal void Connect()
    {
        _isDirty = false;
        if (!IsInPlay)
            return;
        Release();
        SetBody(ref _own, GetComponentInParent<Rigidbody>(includeInactive: true));
        if (_own is not null && _own == _connectedBody)
        {
            Log.Error($"{Name} can't be joined to its own body", this);
            return;
        }
        SetBody(ref _other, Alive(_connectedBody) ? _connectedBody : null);
        if (_own?.Body is not { } body || (_other is not null && _other.Body is null))
            return;
        ref var data = ref body.Data;
        var actual = (data.Position, data.Orientation);
        var (position, rotation) = (_own.Position, _own.Rotation);
        if (_other is not null)
        {
            position =
                _other.Position + Vector3.Transform(_restPosition * _other.Transform.LossyScale, _other.Rotation);
            rotation = _other.Rotation * _restRotation;
            data.Orientation = rotation;
            data.Position = position + Vector3.Transform(_own.LocalCenterOfMass, rotation);
        }
        var axis = MathUtil.Normalized(_axis);
        var anchor = position + Vector3.Transform(_anchor * _own.Transform.LossyScale, rotation);
        Build(anchor, Vector3.Transform(axis == Vector3.Zero ? Vector3.UnitX : axis, rotation));
        data = ref body.Data;
        (data.Position, data.Orientation) = actual;
        body.SetActivationState(true);
    }

    private void SetBody(ref Rigidbody? current, Rigidbody? body)
    {
        if (current == body)
            return;
        current?.Joints.Remove(this);
        current = body;
        body?.Joints.Add(this);
        PhysicsWorld.JointsChanged();
    }

    /// <summary>Records this body's rest pose relative to the connected body.</summary>
    private void RecordRestPose()
    {
        if (!Alive(_connectedBody) || GetComponentInParent<Rigidbody>(includeInactive: true) is not { } own)
            return;
        var inverseRotation = Quaternion.Conjugate(_connectedBody.Rotation);
        var offset = Vector3.Transform(own.Position - _connectedBody.Position, inverseRotation);
        _restPosition = MathUtil.Divide(offset, _connectedBody.Transform.LossyScale);
        _restRotation = MathUtil.Valid(inverseRotation * own.Rotation);
    }
}
