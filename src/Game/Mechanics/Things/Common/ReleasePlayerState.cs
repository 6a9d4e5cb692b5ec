namespace Game;

/// <summary>Ends the occupation of an object that is used up, for good.</summary>
public sealed class ReleasePlayerState : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<AgentTargetableDataSet>().IsTargetable = false;
        Main.ReleasePlayer();
    }
}
