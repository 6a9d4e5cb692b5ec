namespace Game;

/// <summary>Notes who has to be dealt with in this level.</summary>
public sealed class RQLevelFlowPrepare : MonoStateComponent
{
    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        var data = Main.GetDataSet<LevelFlowDataSet>();
        data.NotPlayerControlledOrKilledLevelTargets.CreateFrom(
            RQMainGroups.LevelTargetEnemyGroup?.MainList ?? [],
            withEvents: false
        );
        Log.Info("RQLevelFlow: Passing Active Level Targets", this);
    }
}
