namespace Game;

/// <summary>Makes a character untargetable while its health is at the minimum.</summary>
public sealed class TargetableWhenHealthNotMinimumState : HealthReactionState
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Refresh();
    }

    protected override void OnHealthChanged(float old, float now) => Refresh();

    private void Refresh() => Main.GetDataSet<AgentTargetableDataSet>().IsTargetable = !Health.IsMinimum;
}
