/*
 * Each step stores the raw and camera-relative stick in the move input data, then derives the
 * facing and velocity in the movement data. It does not touch the body itself. A subclass can hold
 * the facing through IsBusyUsingAbility, while the velocity still follows the stick.
 */
namespace Game;

/// <summary>Writes the desired velocity and rotation directly from the stick.</summary>
public class RQOrdynMovementMind : TickingState
{
    [Serialized]
    private VantDataSetGetter<OrdynMovementDataSet> _movementData = new();

    [Serialized]
    private VantDataSetGetter<OrdynMoveInputDataSet> _agentPlayerInputData = new();

    [Serialized]
    private VantDataSetGetter<OrdynNumericAttributeDataSet> _moveSpeed = new();

    /// <summary>While true, the stick does not change the facing.</summary>
    protected virtual bool IsBusyUsingAbility => false;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // Step reads these getters through Data, so they are resolved here first.
        _agentPlayerInputData.GetDataSet(Main);
        _moveSpeed.GetDataSet(Main);
        _movementData.GetDataSet(Main);
    }

    protected override void Step()
    {
        var (input, movement) = (_agentPlayerInputData.Data, _movementData.Data);
        input.LookInputDirection = StickInput.Analog;
        input.MoveInputPercentage = StickInput.SeenFrom(Camera.Main, input.LookInputDirection);
        if (!IsBusyUsingAbility)
            movement.LookAlong(input.MoveInputPercentage);
        // Not scaled by the step length: a speed of 4 at half deflection gives a velocity of 2.
        movement.DesiredMoveVelocity = input.MoveInputPercentage * _moveSpeed.Data.Current;
    }
}
