namespace Game;

/// <summary>Turns the player's input into a wished speed. Enter it before the mover, else the body is a step late.</summary>
public sealed class AgentInputDesiredVelocityState : CharacterMovementState
{
    /// <summary>The attribute counts the way in one physics step: 50 of it make a metre a second.</summary>
    [Serialized]
    private GenericKey _moveSpeedAttributeKey;

    [Serialized]
    private VarField<floatCVK, float> _movementSpeedMultiplier = new();

    private AgentPlayerInputData _playerInputData = null!;
    private OrdynNumericAttributeDataSet _moveSpeedData = null!;

    protected override UpdateMode Moment => UpdateMode.FixedUpdate;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _moveSpeedData = Main.GetDataSet<OrdynNumericAttributeDataSet>(_moveSpeedAttributeKey.ID);
        _playerInputData = Main.GetDataSet<AgentPlayerInputData>();
        MovementData.DesiredMoveVelocity = Vector3.Zero;
        _movementSpeedMultiplier.Get(null);
    }

    protected override void Step()
    {
        var speed = _moveSpeedData.Current * _movementSpeedMultiplier.Value * Time.Delta;
        MovementData.DesiredMoveVelocity = _playerInputData.MoveInput * speed;
    }
}
