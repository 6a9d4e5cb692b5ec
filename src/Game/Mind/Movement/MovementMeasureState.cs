namespace Game;

/// <summary>Writes down what a character stands on and how fast it really moves, for whoever reads its movement data.</summary>
public sealed class MovementMeasureState : TickingState
{
    [Serialized]
    private LayerMask _groundLayers = LayerMask.Everything;

    /// <summary>How far below its place the ground may be.</summary>
    [Serialized]
    private float _reach = 0.5f;

    /// <summary>Steeper ground, in degrees, can't be walked on.</summary>
    [Serialized]
    private float _steepest = 60;

    private OrdynMovementDataSet _movementData = null!;

    protected override UpdateMode Moment => UpdateMode.FixedUpdate;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _movementData = Main.GetDataSet<OrdynMovementDataSet>();
    }

    protected override void Step()
    {
        var velocity = _movementData.Rigidbody.Velocity;
        (_movementData.CurrentPhysicsVelocity, _movementData.VelocityOutput) = (velocity, velocity);
        var place = _movementData.MoveTransform.Position;
        var isGrounded = Physics.Raycast(place, -Vector3.UnitY, out var ground, _reach, _groundLayers);
        _movementData.GroundNormal = ground.Normal;
        _movementData.GroundHitPoint = ground.Point;
        _movementData.GroundCollider = ground.Collider;
        _movementData.GroundRigidbody = ground.Rigidbody;
        _movementData.IsGrounded = isGrounded;
        _movementData.IsOnWalkableGround = isGrounded && Maths.Angle(ground.Normal, Vector3.UnitY) <= _steepest;
    }
}
