namespace Vantor;

/// <summary>A slot of a body that an occupier wants.</summary>
public record struct OccupationIntentInfo
{
    [Serialized]
    public GenericKey SlotKey;

    /// <summary>The higher one gets the slot, at equal ones the newcomer.</summary>
    [Serialized]
    public int Priority;

    /// <summary>Taken where possible; the occupier starts without it too.</summary>
    [Serialized]
    public bool IsOptional;

    public readonly string ID => SlotKey.ID;
}

/// <summary>Who holds a slot, and by which wish; without an occupier nobody does.</summary>
public readonly record struct OccupationInfo(OrdynSlotOccupierDataSet? Occupier, OccupationIntentInfo IntentInfo)
{
    public string ID => IntentInfo.ID;

    public int Priority => IntentInfo.Priority;

    public bool CompareOccupantIsSame(OrdynSlotOccupierDataSet occupier) =>
        Occupier is not null && Occupier.CompareOccupantIsSame(occupier);
}
