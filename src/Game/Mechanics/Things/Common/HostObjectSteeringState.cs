namespace Game;

/// <summary>Feeds the stick to a host object that drives, and rotates it to face that direction. Enter it before the movers.</summary>
public sealed class HostObjectSteeringState : CharacterMovementState
{
    /// <summary>Fraction of the remaining angle per second.</summary>
    [Serialized]
    private float _turnRate = 8;

    private AgentPlayerInputData _input;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _input = Main.GetDataSet<AgentPlayerInputData>();
        MovementData.Rigidbody.IsKinematic = false;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _input.MoveInput = Vector3.Zero;
    }

    protected override void Step()
    {
        _input.ReadStick(Camera.Main);
        if (!MovementData.CanMove)
            _input.MoveInput = Vector3.Zero;
        if (_input.MoveInput != Vector3.Zero)
            MovementData.TurnToward(MovementData.MoveTransform.Position + _input.MoveInput, Time.Delta * _turnRate);
    }
}
