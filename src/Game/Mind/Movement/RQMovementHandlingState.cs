namespace Game;

/// <summary>Moves the body as wished on the ground and leaves its rise and fall to physics.</summary>
public class RQMovementHandlingState : MovementHandler
{
    [Serialized]
    private bool _hasTurnSpeed;

    protected override bool HasTurnSpeed => _hasTurnSpeed;

    protected override Vector3 DesiredVelocity => MovementData.DesiredMoveVelocity with { Y = Rigidbody.Velocity.Y };
}
