namespace Game;

/// <summary>Writes the ground contact and the actual velocity to the movement data.</summary>
public sealed class MovementMeasureState : CharacterMovementState
{
    [Serialized]
    private LayerMask _groundLayers = LayerMask.Everything;

    /// <summary>Length of the downward ground ray, in meters.</summary>
    [Serialized]
    private float _reach = 0.5f;

    /// <summary>The steepest walkable slope, in degrees.</summary>
    [Serialized]
    private float _steepest = 60;

    protected override UpdateMode Moment => UpdateMode.FixedUpdate;

    protected override void Step()
    {
        var velocity = MovementData.Rigidbody.Velocity;
        (MovementData.CurrentPhysicsVelocity, MovementData.VelocityOutput) = (velocity, velocity);
        var position = MovementData.MoveTransform.Position;
        var isGrounded = Physics.Raycast(position, -Vector3.UnitY, out var ground, _reach, _groundLayers);
        MovementData.GroundNormal = ground.Normal;
        MovementData.GroundHitPoint = ground.Point;
        MovementData.GroundCollider = ground.Collider;
        MovementData.GroundRigidbody = ground.Rigidbody;
        MovementData.IsGrounded = isGrounded;
        MovementData.IsOnWalkableGround = isGrounded && MathUtil.Angle(ground.Normal, Vector3.UnitY) <= _steepest;
    }
}
