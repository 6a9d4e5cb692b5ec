namespace Vantor;

/// <summary>The body slots that a main requests. All copies of a template are one occupier.</summary>
public class OrdynSlotOccupierDataSet : MBDataSet
{
    /// <summary>Each slot at most once, in the order in which they are claimed.</summary>
    [Serialized]
    private List<OccupationIntentInfo> _occupiedSlots = [];

    private GOPoolMember? _poolMember;

    /// <summary>The ID under which the occupier is recorded.</summary>
    public string PrefabID => _poolMember?.PrefabID ?? Main.Name;

    public List<OccupationIntentInfo> OccupiedSlots => _occupiedSlots;

    public Dictionary<string, OccupationIntentInfo> IDToSlots { get; } = [];

    public bool CompareOccupantIsSame(OrdynSlotOccupierDataSet other) => PrefabID == other.PrefabID;

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        _poolMember = main.GetComponent<GOPoolMember>();
        foreach (var slot in _occupiedSlots)
            IDToSlots.Add(slot.ID, slot);
    }
}
