/*
 * Opening the window looks up the user's targeting and movement data, and each update then turns
 * the user part of the way to Target.
 */
namespace Game;

/// <summary>Turns the user toward its current target while a window is open.</summary>
public class RQMomentWindowRotateToCurrentTarget : MomentWindowUpdateState
{
    [Serialized]
    private VantDataSetGetter<AgentTargetingDataSet> _targetingData = new(
        DataSetInstallType.Single,
        DataSetAddressType.ContextUser
    );

    [Serialized]
    private VantDataSetGetter<OrdynMovementDataSet> _movementDataSet = new(
        DataSetInstallType.Single,
        DataSetAddressType.ContextUser
    );

    /// <summary>Fraction of the remaining angle per second.</summary>
    [Serialized]
    private float _rotateSpeed;

    /// <summary>
    /// Read anew in every frame, so a change of target is followed; an override can hold on to
    /// another one.
    /// </summary>
    protected virtual IMainBehaviour? Target => CurrentTarget;

    protected IMainBehaviour? CurrentTarget => _targetingData.Data.CurrentTarget;

    protected override void OnBeginStartFX()
    {
        // The updates read only Data, so an override must call this base method before it uses
        // CurrentTarget.
        _targetingData.GetDataSet(Main);
        _movementDataSet.GetDataSet(Main);
    }

    protected override void OnWindowUpdate()
    {
        // With a speed of 5 and a frame of 0.02 s, the turn covers 0.1 of the remaining angle, so
        // it slows down as it nears the target.
        if (Target is var target && Alive(target))
            _movementDataSet.Data.TurnToward(target.MovementTransform.Position, _rotateSpeed * Time.Delta);
    }
}
