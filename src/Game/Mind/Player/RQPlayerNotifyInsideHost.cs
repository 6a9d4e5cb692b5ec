namespace Game;

/// <summary>Raises the player's inside-host event on enter.</summary>
public sealed class RQPlayerNotifyInsideHost : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<RQPlayerDataSet>().NotifyInsideHost();
    }
}
