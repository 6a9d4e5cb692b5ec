namespace Game;

/// <summary>Converts the player's input to a desired velocity. Enter it before the movement handler, or the body lags one step.</summary>
public sealed class AgentInputDesiredVelocityState : CharacterMovementState
{
    /// <summary>The attribute is multiplied by the step length: 50 equals one meter per second.</summary>
    [Serialized]
    private GenericKey _moveSpeedAttributeKey;

    [Serialized]
    private VarField<floatCVK, float> _movementSpeedMultiplier = new();

    private AgentPlayerInputData _playerInputData;
    private OrdynNumericAttributeDataSet _moveSpeedData;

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
