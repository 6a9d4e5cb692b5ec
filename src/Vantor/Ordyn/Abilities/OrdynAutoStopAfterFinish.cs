namespace Vantor;

/// <summary>Stops a used main a while after its use was finished or cancelled.</summary>
public sealed class OrdynAutoStopAfterFinish : DelayedStopState
{
    [Serialized]
    private VantDataSetGetter<VantMainUsedMainDataSet> _userData = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnUseEnded(_userData.GetDataSet(Main), (s, _) => s.StopAfterDelay());
    }
}
