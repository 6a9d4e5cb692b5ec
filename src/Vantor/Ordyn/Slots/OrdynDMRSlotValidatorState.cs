/*
 * Listens to the runner's validation event while entered and checks the prefab's slot requests
 * against the current occupations before anything is started or claimed.
 */
namespace Vantor;

/// <summary>Vetoes the start of a main that cannot win its slots.</summary>
public sealed class OrdynDMRSlotValidatorState : RunnerSlotState
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(
            RunnerData,
            (d, h) => d.onValidateMainStart += h,
            (d, h) => d.onValidateMainStart -= h,
            (OrdynDMRSlotValidatorState s, DMRValidateArgs args) => s.OnValidateMainStart(args)
        );
    }

    private void OnValidateMainStart(DMRValidateArgs args)
    {
        // A prefab without an occupier passes. Against a required slot held at priority 5, a
        // request at 5 passes and one at 4 is denied.
        if (
            args.Prefab.SlotOccupier() is not { } occupier
            || SlotData.IsAllRequiredSlotsAvailableOrLowerOrSamePriority(occupier)
        )
            return;
        Log.Info("Main Start Denied", this);
        // Only a denial is written, so a veto by another listener is not undone here.
        args.DelegateObject.DelegateObject = false;
    }
}
