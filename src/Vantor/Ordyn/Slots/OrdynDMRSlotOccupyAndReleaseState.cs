namespace Vantor;

/// <summary>Gives a started main its slots, cancels the mains it displaces, and frees the slots when it ends.</summary>
public sealed class OrdynDMRSlotOccupyAndReleaseState : RunnerSlotState
{
    private const string OverrideRequestID = "CancelForOverride";

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(
            RunnerData,
            (d, h) => d.onStartMainConfirmed += h,
            (d, h) => d.onStartMainConfirmed -= h,
            (OrdynDMRSlotOccupyAndReleaseState s, DMREventArgs args) => s.OnStartMainConfirmed(args)
        );
        this.Subscribe(
            RunnerData,
            (d, h) => d.onMainCancelledOrFinished += h,
            (d, h) => d.onMainCancelledOrFinished -= h,
            (OrdynDMRSlotOccupyAndReleaseState s, DMREventArgs args) => s.OnMainCancelledOrFinished(args)
        );
    }

    private void OnStartMainConfirmed(DMREventArgs args)
    {
        if (args.Instance.TryGetDataSet<OrdynSlotOccupierDataSet>() is not { } newcomer)
            return;
        // Pooled instead of a field, because a cancel listener may start another main and reenter this method.
        var displaced = VHashSetPool<OrdynSlotOccupierDataSet>.Get();
        SlotData.FillSetByOccupiersInRequiredSlots(newcomer, displaced);
        foreach (var holder in displaced)
        {
            Log.Info("Cancelling for override-claims " + holder, this);
            RunnerData.RequestCancelMain(new(OverrideRequestID, holder.PrefabID));
        }
        displaced.PoolReturn();
        SlotData.BeginOccupation(newcomer);
    }

    private void OnMainCancelledOrFinished(DMREventArgs args)
    {
        Log.Info($"DMR SlotOccupyAndRelease: Main CancelOrFinish {args.MainID} id = {args.EventID}", this);
        // A displaced main keeps its slots until the new occupier claims them.
        if (args.EventID != OverrideRequestID && args.Instance.TryGetDataSet<OrdynSlotOccupierDataSet>() is not null)
            SlotData.ReleaseOccupation(args.MainID);
    }
}
