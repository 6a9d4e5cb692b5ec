namespace Game;

/// <summary>Sends the user's smart arrow at the current target; does nothing if either is missing.</summary>
public sealed class RQMomentSmartArrowCommandState : BaseOrdynMomentActionState
{
    [Serialized]
    private VantDataSetGetter<AgentTargetingDataSet> _userTargetData = new(
        DataSetInstallType.Single,
        DataSetAddressType.ContextUser
    );

    [Serialized]
    private VantDataSetGetter<SmartArrowAbilityUserDataSet> _smartArrowUserData = new(
        DataSetInstallType.Single,
        DataSetAddressType.ContextUser
    );

    /// <summary>The point to fly at; on the target's blackboard.</summary>
    [Serialized]
    private TransformCVK _targetTransform;

    protected override void OnMomentAction()
    {
        var arrow = _smartArrowUserData.GetDataSet(Main).ArrowMain;
        if (_userTargetData.GetDataSet(Main).CurrentTarget is not { } target || !Alive(arrow) || !arrow.IsRunning)
            return;
        arrow.GetDataSet<SmartArrowDataSet>().Command(target.Pivot(_targetTransform), UserOfMain!);
    }
}
