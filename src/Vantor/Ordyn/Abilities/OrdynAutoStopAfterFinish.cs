namespace Vantor;

/// <summary>Stops a used main with a delay after its use is finished or cancelled.</summary>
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
