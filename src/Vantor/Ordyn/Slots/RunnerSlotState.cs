namespace Vantor;

/// <summary>Base of the states that work with both a character's body slots and its runner.</summary>
public abstract class RunnerSlotState : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<OrdynDelegatedMainRunnerDataSet> _runnerData = new();

    [Serialized]
    private VantDataSetGetter<OrdynOccupiableSlotDataSet> _slotData = new();

    public OrdynDelegatedMainRunnerDataSet RunnerData => _runnerData.Data;

    public OrdynOccupiableSlotDataSet SlotData => _slotData.Data;

    protected override void OnGetVariablesFromBBMain()
    {
        base.OnGetVariablesFromBBMain();
        _runnerData.GetDataSet(Main);
        _slotData.GetDataSet(Main);
    }
}
