namespace Game;

/// <summary>Its main is dead, and everybody hears of it.</summary>
public sealed class AgentDeadState : MonoStateComponent
{
    [Serialized]
    private GenericKey _healthGK;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var living = Main.GetDataSet<OrdynLivingDataSet>();
        Main.GetDataSet<OrdynNumericAttributeDataSet>(_healthGK.ID).Current = 0;
        living.IsDead = true;
        if (Alive(living.GlobalDeadEvent))
            living.GlobalDeadEvent.Raise(Main);
    }
}
