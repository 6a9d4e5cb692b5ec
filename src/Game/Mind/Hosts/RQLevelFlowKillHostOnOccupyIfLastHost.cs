/*
 * While entered, it answers the player's onInsideHost event by checking the level's last-enemy
 * condition and raising the force-kill event if it holds.
 */
namespace Game;

/// <summary>A host that is taken when no level target is left dies at once.</summary>
public sealed class RQLevelFlowKillHostOnOccupyIfLastHost : LevelFlowState
{
    [Serialized]
    private EventSignalContainer _forceKillHost;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        this.Subscribe(
            Player,
            (d, h) => d.onInsideHost += h,
            (d, h) => d.onInsideHost -= h,
            (RQLevelFlowKillHostOnOccupyIfLastHost s, IMainBehaviour _) => s.KillIfLast()
        );
    }

    private void KillIfLast()
    {
        // Read anew for each host, so a host taken while this is false is spared here.
        if (!Level.KillLastHostIfLastEnemyCondition)
            return;
        Log.Info("host main is : " + Player.HostMain);
        _forceKillHost.Raise();
        Log.Info("force kill host raised");
    }
}
