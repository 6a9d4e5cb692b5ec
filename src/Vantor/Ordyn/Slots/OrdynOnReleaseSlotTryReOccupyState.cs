namespace Vantor;

/// <summary>Claims the occupier's slots again when another occupier releases one of them.</summary>
public sealed class OrdynOnReleaseSlotTryReOccupyState : OccupierState
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnSlotReleased(Slots, (s, _, released) => s.OnReleaseSlot(released));
    }

    private void OnReleaseSlot(OccupationInfo released)
    {
        if (released.Occupier != Occupier && Occupier.IDToSlots.ContainsKey(released.ID))
            Slots.BeginOccupation(Occupier);
    }
}
