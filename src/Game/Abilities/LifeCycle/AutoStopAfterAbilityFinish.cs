namespace Game;

/// <summary>Stops an ability main a while after its ability has ended, and at once when the level ends.</summary>
public sealed class AutoStopAfterAbilityFinish : DelayedStopState
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(
            Main.GetDataSet<OrdynGeneralAbilityDataSet>(),
            (a, h) => a.onAbilityCancelledOrFinished += h,
            (a, h) => a.onAbilityCancelledOrFinished -= h,
            (AutoStopAfterAbilityFinish s, IMainBehaviour _) => s.StopAfterDelay()
        );
        this.OnGameModeEnded(s => s.Main.StopIfNot());
    }
}
