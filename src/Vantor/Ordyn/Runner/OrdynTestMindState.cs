namespace Vantor;

/// <summary>Offers a debug command that cancels everything occupying a character's slots.</summary>
public sealed class OrdynTestMindState : RunnerSlotState
{
    /// <summary>Occupiers that the runner does not run, such as equipment, stay.</summary>
    public void CancelAllOccupiers() =>
        SlotData.OccupierList.CancelUntilStable(occupier =>
            RunnerData.RequestCancelMain(new("Testing", occupier.PrefabID))
        );
}
