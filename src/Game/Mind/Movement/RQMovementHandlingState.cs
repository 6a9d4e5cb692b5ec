namespace Game;

/// <summary>Applies the desired horizontal velocity and leaves vertical motion to physics.</summary>
public class RQMovementHandlingState : MovementHandler
{
    /// <summary>Turns at the turn speed attribute instead of snapping.</summary>
    [Serialized]
    private bool _hasTurnSpeed;

    protected override bool HasTurnSpeed => _hasTurnSpeed;

    protected override Vector3 DesiredVelocity => MovementData.DesiredMoveVelocity with { Y = Rigidbody.Velocity.Y };
}
