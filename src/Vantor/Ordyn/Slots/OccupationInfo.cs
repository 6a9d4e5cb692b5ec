namespace Vantor;

/// <summary>An occupier's request for one body slot.</summary>
public record struct OccupationIntentInfo
{
    [Serialized]
    public GenericKey SlotKey;

    /// <summary>The higher priority wins the slot; the newcomer wins ties.</summary>
    [Serialized]
    public int Priority;

    /// <summary>Claimed if possible, but not required to start.</summary>
    [Serialized]
    public bool IsOptional;

    public readonly string ID => SlotKey.ID;
}

/// <summary>A slot's occupier and the request that claimed it; a null occupier means the slot is free.</summary>
public readonly record struct OccupationInfo(OrdynSlotOccupierDataSet? Occupier, OccupationIntentInfo IntentInfo)
{
    public string ID => IntentInfo.ID;

    public int Priority => IntentInfo.Priority;

    public bool CompareOccupantIsSame(OrdynSlotOccupierDataSet occupier) =>
        Occupier is not null && Occupier.CompareOccupantIsSame(occupier);
}
