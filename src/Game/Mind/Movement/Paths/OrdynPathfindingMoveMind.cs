namespace Game;

/// <summary>Walks to a transform with a path agent of its own, through the character's move input.</summary>
public sealed class OrdynPathfindingMoveMind : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<OrdynNumericAttributeDataSet> _moveSpeed = new();

    [Serialized]
    private VantDataSetGetter<OrdynMoveInputDataSet> _moveInput = new();

    /// <summary>Its transform and seeker are authored. The input is its velocity, so scale that with its factor.</summary>
    [Serialized]
    private PathfindingCalculatorLite _calculator = new();

    [Serialized]
    private Transform _targetPoint;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _moveInput.GetDataSet(Main);
        _calculator.MaxSpeed = _moveSpeed.GetDataSet(Main).Current;
        this.OnUpdate(s => s.Steer());
        this.OnValueChanged(_moveSpeed.Data, (s, _, _, speed) => s._calculator.MaxSpeed = speed);
        _calculator.CheckoutStart();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _calculator.CheckoutExit();
    }

    private void Steer()
    {
        _calculator.destination = _targetPoint.Position;
        var input = _moveInput.Data;
        if (_calculator.reachedDestination)
            input.MoveInputPercentage = Vector3.Zero;
        else
            input.LookInputDirection = input.MoveInputPercentage = _calculator.velocity;
    }
}
