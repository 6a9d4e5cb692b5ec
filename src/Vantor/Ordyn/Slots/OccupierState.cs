namespace Vantor;

/// <summary>Base of the states on an occupier main that watch its character's slots.</summary>
public abstract class OccupierState : InitializedMonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<OrdynSlotOccupierDataSet> _occupier = new();

    /// <summary>The character's, usually at the user's address.</summary>
    [Serialized]
    private VantDataSetGetter<OrdynOccupiableSlotDataSet> _slotDataSet = new();

    protected OrdynSlotOccupierDataSet Occupier => _occupier.Data;

    protected OrdynOccupiableSlotDataSet Slots => _slotDataSet.Data;

    protected override void OnInitialize(IScriptableObjectPool? pool) { }

    protected override void OnGetVariablesFromBBMain()
    {
        base.OnGetVariablesFromBBMain();
        _occupier.GetDataSet(Main);
        _slotDataSet.GetDataSet(Main);
    }
}
