namespace Game;

/// <summary>Fills the list of remaining level targets, and finds the level's screen effects.</summary>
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
        data.PostProcessing = Scenes.FindComponent<PostProcessing>();
        data.Vignette = data.PostProcessing?.Vignette;
    }
}
