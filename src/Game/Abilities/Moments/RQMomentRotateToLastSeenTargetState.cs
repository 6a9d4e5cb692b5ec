/*
 * At its moment, reads the target from the user's targeting data and turns the user through its
 * movement data; without a target it does nothing.
 */
namespace Game;

/// <summary>Snaps the user around to face its current target.</summary>
public sealed class RQMomentRotateToLastSeenTargetState : BaseOrdynMomentActionState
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

    protected override void OnMomentAction()
    {
        // The fraction 1 covers the whole remaining angle in a single call.
        if (_targetingData.GetDataSet(Main).CurrentTarget is { } target)
            _movementDataSet.GetDataSet(Main).TurnToward(target.MovementTransform.Position, 1);
    }
}
