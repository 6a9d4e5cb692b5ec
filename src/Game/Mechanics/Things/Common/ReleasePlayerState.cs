namespace Game;

/// <summary>Releases the player from a depleted object, and makes the object untargetable.</summary>
public sealed class ReleasePlayerState : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<AgentTargetableDataSet>().IsTargetable = false;
        Main.ReleasePlayer();
    }
}
