namespace Game;

/// <summary>Writes down what a character stands on and how fast it really moves, for whoever reads its movement data.</summary>
public sealed class MovementMeasureState : CharacterMovementState
{
    [Serialized]
    private LayerMask _groundLayers = LayerMask.Everything;

    /// <summary>How far below its place the ground may be.</summary>
    [Serialized]
    private float _reach = 0.5f;

    /// <summary>Steeper ground, in degrees, can't be walked on.</summary>
    [Serialized]
    private float _steepest = 60;

    protected override UpdateMode Moment => UpdateMode.FixedUpdate;

    protected override void Step()
    {
        var velocity = MovementData.Rigidbody.Velocity;
        (MovementData.CurrentPhysicsVelocity, MovementData.VelocityOutput) = (velocity, velocity);
        var place = MovementData.MoveTransform.Position;
        var isGrounded = Physics.Raycast(place, -Vector3.UnitY, out var ground, _reach, _groundLayers);
        MovementData.GroundNormal = ground.Normal;
        MovementData.GroundHitPoint = ground.Point;
        MovementData.GroundCollider = ground.Collider;
        MovementData.GroundRigidbody = ground.Rigidbody;
        MovementData.IsGrounded = isGrounded;
        MovementData.IsOnWalkableGround = isGrounded && MathUtil.Angle(ground.Normal, Vector3.UnitY) <= _steepest;
    }
}
