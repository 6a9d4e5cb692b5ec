using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Tracks the occupier of each of a character's body slots.</summary>
public class OrdynOccupiableSlotDataSet : MBDataSet
{
    /// <summary>Equipment that the character wears from the start.</summary>
    [Serialized]
    private List<MainBehaviour> _initialOccupiers = [];

    private readonly Dictionary<string, OccupationInfo> _slots = [];
    private readonly Dictionary<string, Holder> _holders = [];
    private readonly List<OrdynSlotOccupierDataSet> _occupierList = [];

    /// <summary>A slot was taken from another occupier: the character, the request, the old and the new occupation.</summary>
    public event Action<IMainBehaviour, OccupationIntentInfo, OccupationInfo, OccupationInfo>? onOverrideClaimSlot;

    /// <summary>A free slot was taken.</summary>
    public event Action<IMainBehaviour, OccupationIntentInfo, OccupationInfo>? onClaimSlot;

    public event Action<IMainBehaviour, OccupationInfo>? onReleaseSlot;

    public event Action<IMainBehaviour, OrdynSlotOccupierDataSet>? onOccupierAdded;

    /// <summary>The occupier has lost its last slot.</summary>
    public event Action<IMainBehaviour, OrdynSlotOccupierDataSet>? onOccupierRemoved;

    /// <summary>Any change, with the old and the new occupation, either of which may be empty.</summary>
    public event Action<IMainBehaviour, OccupationInfo, OccupationInfo>? onSlotOccupationChanged;

    /// <summary>The occupiers that hold a slot, in order of their first claim.</summary>
    public List<OrdynSlotOccupierDataSet> OccupierList => _occupierList;

    public bool IsSlotOccupied(GenericKey slotKey) => _slots.ContainsKey(slotKey.ID);

    public bool IsSlotOccupiedByOccupier(GenericKey slotKey, OrdynSlotOccupierDataSet occupier) =>
        _slots.TryGetValue(slotKey.ID, out var occupation) && occupation.CompareOccupantIsSame(occupier);

    public OccupationInfo GetOccupation(GenericKey slotKey) => _slots.GetValueOrDefault(slotKey.ID);

    public bool ContainsOccupier(OrdynSlotOccupierDataSet occupier) => _holders.ContainsKey(occupier.PrefabID);

    public bool ContainsOccupier(MainBehaviour occupier) =>
        ContainsOccupier(occupier.GetDataSet<OrdynSlotOccupierDataSet>());

    /// <summary>Whether any instance of the template holds a slot.</summary>
    public bool HoldsAnySlot(SceneObject? prefab) =>
        prefab.SlotOccupier() is { } occupier && ContainsOccupier(occupier);

    public bool TryGetOccupier(string occupierID, [NotNullWhen(true)] out OrdynSlotOccupierDataSet? occupier)
    {
        occupier = _holders.GetValueOrDefault(occupierID)?.Occupier;
        return occupier is not null;
    }

    public bool IsSlotAvailableOrLowerOrSamePriority(GenericKey slotKey, int priority) =>
        IsSlotAvailableOrLowerOrSamePriority(slotKey.ID, priority);

    public bool IsSlotAvailableOrLowerOrSamePriority(string slotID, int priority) =>
        !_slots.TryGetValue(slotID, out var occupation) || occupation.Priority <= priority;

    /// <summary>Whether the newcomer may start: it can win every required slot, and at least one slot overall.</summary>
    public bool IsAllRequiredSlotsAvailableOrLowerOrSamePriority(OrdynSlotOccupierDataSet newOccupier)
    {
        var winsAny = newOccupier.OccupiedSlots.Count == 0;
        foreach (var intent in newOccupier.OccupiedSlots)
        {
            var wins = IsSlotAvailableOrLowerOrSamePriority(intent.ID, intent.Priority);
            if (!wins && !intent.IsOptional)
                return false;
            winsAny |= wins;
        }
        return winsAny;
    }

    /// <summary>Optional slots count here too.</summary>
    public bool IsAllRequiredSlotsEmpty(OrdynSlotOccupierDataSet occupier) =>
        !occupier.OccupiedSlots.Exists(intent => IsSlotOccupied(intent.SlotKey));

    /// <summary>Optional slots count here too. Free slots are added to the list, if one is given.</summary>
    public bool IsAnyRequiredSlotsEmpty(OrdynSlotOccupierDataSet occupier, List<GenericKey>? filledAvailableList)
    {
        var isAnyFree = false;
        foreach (var intent in occupier.OccupiedSlots)
        {
            if (IsSlotOccupied(intent.SlotKey))
                continue;
            isAnyFree = true;
            filledAvailableList?.Add(intent.SlotKey);
        }
        return isAnyFree;
    }

    /// <summary>Adds the occupiers of the newcomer's required slots.</summary>
    public void FillSetByOccupiersInRequiredSlots(
        OrdynSlotOccupierDataSet newOccupier,
        HashSet<OrdynSlotOccupierDataSet> occupierSet
    )
    {
        foreach (var intent in newOccupier.OccupiedSlots)
            if (!intent.IsOptional && _slots.TryGetValue(intent.ID, out var occupation))
                occupierSet.Add(occupation.Occupier!);
    }

    public void BeginOccupation(MainBehaviour occupier) =>
        BeginOccupation(occupier.GetDataSet<OrdynSlotOccupierDataSet>());

    /// <summary>Claims every requested slot that can be won, stopping at the first one that the occupier already holds.</summary>
    public void BeginOccupation(OrdynSlotOccupierDataSet occupier)
    {
        foreach (var intent in occupier.OccupiedSlots)
        {
            var isTaken = _slots.TryGetValue(intent.ID, out var previous);
            if (isTaken && !IsAllRequiredSlotsAvailableOrLowerOrSamePriority(occupier))
                continue;
            if (isTaken && previous.Occupier == occupier)
                return;
            Claim(new(occupier, intent), previous);
        }
    }

    public void ReleaseOccupation(MainBehaviour occupier) =>
        ReleaseOccupation(occupier.GetDataSet<OrdynSlotOccupierDataSet>().PrefabID);

    /// <summary>Releases the slots that the occupier still holds.</summary>
    public void ReleaseOccupation(string occupierID)
    {
        Log.Info("ReleaseSlotsOfPrefab");
        if (!TryGetOccupier(occupierID, out var occupier))
        {
            Log.Error("Could not found occupier = " + occupierID);
            return;
        }
        foreach (var intent in occupier.OccupiedSlots)
            if (IsSlotOccupiedByOccupier(intent.SlotKey, occupier))
                ReleaseSlot(intent.SlotKey);
    }

    public void ReleaseSlotIfOccupied(GenericKey slotKey)
    {
        if (IsSlotOccupied(slotKey))
            ReleaseSlot(slotKey);
    }

    /// <summary>The slot must be occupied.</summary>
    public void ReleaseSlot(GenericKey slotKey)
    {
        var released = _slots[slotKey.ID];
        Log.Info("Releasing slot " + released.ID);
        var isLast = LosesLast(released);
        _slots.Remove(released.ID);
        if (isLast)
            Log.Info("Removed occupier completely " + released.Occupier!.PrefabID);
        onReleaseSlot?.Invoke(Main, released);
        onSlotOccupationChanged?.Invoke(Main, released, default);
        if (isLast)
            onOccupierRemoved?.Invoke(Main, released.Occupier!);
    }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        if (main.SceneObject.IsTemplate)
            return;
        foreach (var occupier in _initialOccupiers)
        {
            occupier.InitializeIfNot();
            BeginOccupation(occupier);
        }
    }

    private void Claim(OccupationInfo claimed, OccupationInfo previous)
    {
        var occupier = claimed.Occupier!;
        _slots[claimed.ID] = claimed;
        var isNew = !_holders.TryGetValue(occupier.PrefabID, out var holder);
        if (isNew)
        {
            _holders.Add(occupier.PrefabID, holder = new(occupier));
            _occupierList.Add(occupier);
        }
        holder!.SlotIDs.Add(claimed.ID);
        var isPreviousRemoved = false;
        if (previous.Occupier is { } loser)
        {
            isPreviousRemoved = LosesLast(previous);
            Log.Info($"Override-claiming slot {claimed.ID}, previous = {loser.PrefabID}, new = {occupier.PrefabID}");
            onOverrideClaimSlot?.Invoke(Main, claimed.IntentInfo, previous, claimed);
        }
        else
        {
            onClaimSlot?.Invoke(Main, claimed.IntentInfo, claimed);
        }
        onSlotOccupationChanged?.Invoke(Main, previous, claimed);
        if (isPreviousRemoved)
            onOccupierRemoved?.Invoke(Main, previous.Occupier!);
        if (isNew)
            onOccupierAdded?.Invoke(Main, occupier);
    }

    /// <summary>Removes a slot from its holder; returns true if it was the last one.</summary>
    private bool LosesLast(OccupationInfo lost)
    {
        var id = lost.Occupier!.PrefabID;
        var holder = _holders[id];
        holder.SlotIDs.Remove(lost.ID);
        if (holder.SlotIDs.Count > 0)
            return false;
        _holders.Remove(id);
        _occupierList.Remove(holder.Occupier);
        return true;
    }

    private sealed record Holder(OrdynSlotOccupierDataSet Occupier)
    {
        public List<string> SlotIDs { get; } = [];
    }
}
