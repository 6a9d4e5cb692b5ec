namespace Vantor;

/// <summary>
/// Rotates a rigidbody upright toward the horizontal component of a direction. Keeps its rotation if that is zero.
/// </summary>
public sealed class SetRotationByDirectionState : SteppingState
{
    [Serialized]
    private RelationVariableField<Vector3CVK, Vector3> _targetDirection = new();

    [Serialized]
    private RelationVariableField<RigidbodyCVK, Rigidbody> _rigidbody = new();

    /// <summary>Interpolation rate, per second.</summary>
    [Serialized]
    private float _lerpSpeed = 15;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _targetDirection.Get(VariableBlackboard);
        _rigidbody.Get(VariableBlackboard);
        StartSteps(UpdateMode.FixedUpdate);
    }

    protected override void Step()
    {
        var direction = _targetDirection.Value with { Y = 0 };
        if (direction == Vector3.Zero)
            return;
        var body = _rigidbody.Value;
        var fraction = Math.Clamp(Time.FixedDelta * _lerpSpeed, 0, 1);
        body.MoveRotation(Quaternion.Lerp(body.Rotation, MathUtil.LookRotation(direction), fraction));
    }
}
