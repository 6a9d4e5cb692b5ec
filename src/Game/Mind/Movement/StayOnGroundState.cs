namespace Game;

/// <summary>Lets a body roll over kerbs and crests without leaping off them. Enter it after what measures the ground and what moves the body.</summary>
public sealed class StayOnGroundState : TickingState
{
    /// <summary>Whoever is thrown up faster than this, in metres a second, does fly.</summary>
    [Serialized]
    private float _hardestBump = 6;

    private OrdynMovementDataSet _movementData = null!;

    protected override UpdateMode Moment => UpdateMode.FixedUpdate;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _movementData = Main.GetDataSet<OrdynMovementDataSet>();
    }

    protected override void Step()
    {
        if (!_movementData.IsOnWalkableGround)
            return;
        var velocity = _movementData.Rigidbody.Velocity;
        var ground = _movementData.GroundNormal;
        var climb = -(ground.X * velocity.X + ground.Z * velocity.Z) / ground.Y;
        var leap = velocity.Y - climb;
        if (leap > 0 && leap < _hardestBump)
            _movementData.Rigidbody.Velocity = velocity with { Y = climb };
    }
}
