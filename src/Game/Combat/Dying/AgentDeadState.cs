namespace Game;

/// <summary>Its main is dead, and everybody hears of it.</summary>
public sealed class AgentDeadState : MonoStateComponent
{
    [Serialized]
    private GenericKey _healthGK;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<OrdynNumericAttributeDataSet>(_healthGK.ID).Current = 0;
        Main.GetDataSet<OrdynLivingDataSet>().Die();
    }
}
