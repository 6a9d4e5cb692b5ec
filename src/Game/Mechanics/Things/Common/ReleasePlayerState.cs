namespace Game;

/// <summary>Releases the player from a used-up object, and makes it untargetable.</summary>
public sealed class ReleasePlayerState : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<AgentTargetableDataSet>().IsTargetable = false;
        Main.ReleasePlayer();
    }
}
