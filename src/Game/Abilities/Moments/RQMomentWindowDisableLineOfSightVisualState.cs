namespace Game;

/// <summary>Only resolves the line-of-sight data when a window opens; the view cone stays as it is.</summary>
public sealed class RQMomentWindowDisableLineOfSightVisualState : BaseOrdynMomentWindowEffectState
{
    [Serialized]
    private VantDataSetGetter<AgentLineOfSightDetectionData> _lineOfSightData = new(
        DataSetInstallType.Single,
        DataSetAddressType.ContextUser
    );

    protected override void OnBeginStartFX() => _lineOfSightData.GetDataSet(Main);
}
