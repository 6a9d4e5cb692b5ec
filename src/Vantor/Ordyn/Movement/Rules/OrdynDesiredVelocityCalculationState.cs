namespace Vantor;

/// <summary>The desired velocity is the move input times the move speed.</summary>
public sealed class OrdynDesiredVelocityCalculationState : DesiredMovementRule
{
    [Serialized]
    private VantDataSetGetter<OrdynNumericAttributeDataSet> _moveSpeed = new();

    [Serialized]
    private VantDataSetGetter<OrdynMoveInputDataSet> _moveInput = new();

    protected override void GetDataSets()
    {
        base.GetDataSets();
        _moveInput.GetDataSet(Main);
        _moveSpeed.GetDataSet(Main);
    }

    protected override void Apply() =>
        Movement.DesiredMoveVelocity = _moveInput.Data.MoveInputPercentage * _moveSpeed.Data.Current;
}
