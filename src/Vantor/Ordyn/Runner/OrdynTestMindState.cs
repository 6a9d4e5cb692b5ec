namespace Vantor;

/// <summary>Offers a debug command that cancels everything occupying a character's slots.</summary>
public sealed class OrdynTestMindState : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<OrdynDelegatedMainRunnerDataSet> _runnerData = new();

    [Serialized]
    private VantDataSetGetter<OrdynOccupiableSlotDataSet> _slotData = new();

    public OrdynDelegatedMainRunnerDataSet RunnerData => _runnerData.Data;

    public OrdynOccupiableSlotDataSet SlotData => _slotData.Data;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _runnerData.GetDataSet(Main);
        _slotData.GetDataSet(Main);
    }

    /// <summary>Occupiers that the runner does not run, such as equipment, stay.</summary>
    public void CancelAllOccupiers() =>
        SlotData.OccupierList.CancelUntilStable(occupier =>
            RunnerData.RequestCancelMain(new("Testing", occupier.PrefabID))
        );
}
