namespace Game;

/// <summary>Sets health to 0, marks the main dead and raises its global dead channel.</summary>
public sealed class AgentDeadState : MonoStateComponent
{
    /// <summary>The key of the health attribute.</summary>
    [Serialized]
    private GenericKey _healthGK;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<OrdynNumericAttributeDataSet>(_healthGK.ID).Current = 0;
        Main.GetDataSet<OrdynLivingDataSet>().Die();
    }
}
