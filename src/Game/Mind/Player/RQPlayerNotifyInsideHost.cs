namespace Game;

/// <summary>Tells that the mind has entered a host.</summary>
public sealed class RQPlayerNotifyInsideHost : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<RQPlayerDataSet>().NotifyInsideHost();
    }
}
