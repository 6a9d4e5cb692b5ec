namespace Game;

/// <summary>Requests the host's death when the exhale timer runs out. Each enter restarts the timer.</summary>
public sealed class PlayerInsideHostTimerToExhale : PlayerState
{
    [Serialized]
    private EventSignalContainer _killHostRequest;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Player.ExhaleTimer.Reset();
        this.OnUpdate(s => s.Tick());
    }

    private void Tick()
    {
        if (!Player.HostCanBeKilledWillingly || !Player.AutoKillHostTimerEnabled)
            return;
        Player.ExhaleTimer.Tick(1);
        if (Player.ExhaleTimer.IsFinished)
            _killHostRequest.Raise();
    }
}
