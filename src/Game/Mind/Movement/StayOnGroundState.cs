namespace Game;

/// <summary>Keeps a body from launching off curbs and crests. Enter it after the ground measurement and the movement handler.</summary>
public sealed class StayOnGroundState : CharacterMovementState
{
    /// <summary>Upward speed, in meters per second, above which the body does leave the ground.</summary>
    [Serialized]
    private float _hardestBump = 6;

    protected override UpdateMode Moment => UpdateMode.FixedUpdate;

    protected override void Step()
    {
        if (!MovementData.IsOnWalkableGround)
            return;
        var velocity = MovementData.Rigidbody.Velocity;
        var ground = MovementData.GroundNormal;
        var climb = -(ground.X * velocity.X + ground.Z * velocity.Z) / ground.Y;
        var liftOff = velocity.Y - climb;
        if (liftOff > 0 && liftOff < _hardestBump)
            MovementData.Rigidbody.Velocity = velocity with { Y = climb };
    }
}
