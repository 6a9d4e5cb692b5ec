namespace Game;

/// <summary>
/// Brakes a frictionless body that was bumped while it attacks or is disabled.
/// Enter it before the movement handlers, which overwrite the velocity whenever they run.
/// </summary>
public sealed class GroundFrictionState : CharacterMovementState
{
    /// <summary>Meters per second lost each second.</summary>
    [Serialized]
    private float _deceleration = 25;

    protected override UpdateMode Moment => UpdateMode.FixedUpdate;

    protected override void Step()
    {
        var body = MovementData.Rigidbody;
        var velocity = body.Velocity;
        if (!body.IsKinematic && (velocity.X != 0 || velocity.Z != 0))
            body.Velocity = MathUtil.MoveTowards(velocity, velocity * Vector3.UnitY, _deceleration * Time.FixedDelta);
    }
}
