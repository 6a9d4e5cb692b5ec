namespace Game;

/// <summary>Lets a body roll over kerbs and crests without leaping off them. Enter it after what measures the ground and what moves the body.</summary>
public sealed class StayOnGroundState : CharacterMovementState
{
    /// <summary>Whoever is thrown up faster than this, in metres a second, does fly.</summary>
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
        var leap = velocity.Y - climb;
        if (leap > 0 && leap < _hardestBump)
            MovementData.Rigidbody.Velocity = velocity with { Y = climb };
    }
}
