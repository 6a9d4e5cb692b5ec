namespace Game;

/// <summary>Fills the list of remaining level targets.</summary>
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
