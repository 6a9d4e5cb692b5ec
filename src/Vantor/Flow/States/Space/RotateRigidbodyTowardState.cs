namespace Vantor;

/// <summary>Rotates a rigidbody toward a desired direction, every physics step or every frame.</summary>
public sealed class RotateRigidbodyTowardState : SteppingState
{
    [Serialized]
    private VarField<RigidbodyCVK, Rigidbody> _rigidbody = new();

    [Serialized]
    private VarField<Vector3CVK, Vector3> _desiredForwardVector = new();

    [Serialized]
    private VarField<Vector3CVK, Vector3> _upVector = new(Vector3.UnitY);

    /// <summary>Interpolation rate, per second.</summary>
    [Serialized]
    private VarField<floatCVK, float> _rotationSpeed = new();

    /// <summary>Rotates in the physics step instead of every frame. Can change while the state runs.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _useAngularVelocity = new(true);

    [Serialized]
    private bool _hasLimitedAxis;

    /// <summary>With <see cref="_hasLimitedAxis"/>, a per-axis multiplier for the desired direction.</summary>
    [Serialized]
    private Vector3 _acceptedAxis;

    private readonly VariableSubscriptions<bool> _changes;

    public RotateRigidbodyTowardState() => _changes = new(Schedule);

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        _rigidbody.Get(_variableBlackboard);
        _desiredForwardVector.Get(_variableBlackboard);
        _upVector.Get(_variableBlackboard);
        _rotationSpeed.Get(_variableBlackboard);
        _useAngularVelocity.Get(_variableBlackboard);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        Schedule(_useAngularVelocity.Value);
        _changes.Subscribe(_useAngularVelocity.Variable);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _changes.UnsubscribeAll();
    }

    protected override void Step()
    {
        var desired = _desiredForwardVector.Value;
        if (_hasLimitedAxis)
            desired *= _acceptedAxis;
        if (desired == Vector3.Zero)
            return;
        var body = _rigidbody.Value;
        body.Rotation = Quaternion.Lerp(
            body.Rotation,
            MathUtil.LookRotation(desired, _upVector.Value),
            Math.Clamp(Time.Delta * _rotationSpeed.Value, 0, 1)
        );
    }

    private void Schedule(bool inPhysicsStep)
    {
        StopSteps();
        StartSteps(inPhysicsStep ? UpdateMode.FixedUpdate : UpdateMode.Update);
    }
}
