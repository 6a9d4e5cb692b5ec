namespace Game;

/// <summary>Asks its main to die when its health runs out.</summary>
public sealed class AgentDefaultShouldDieCheck : MonoStateComponent
{
    [Serialized]
    private GenericKey _healthAttributeKey;

    private readonly Action<IMainBehaviour, float, float> _die;
    private OrdynLivingDataSet _livingData = null!;
    private OrdynNumericAttributeDataSet _healthData = null!;

    public AgentDefaultShouldDieCheck() => _die = (_, _, _) => Die();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _livingData = Main.GetDataSet<OrdynLivingDataSet>();
        _healthData = Main.GetDataSet<OrdynNumericAttributeDataSet>(_healthAttributeKey.ID);
        _healthData.onMinimumReached += _die;
        // It may have run out while nobody was looking.
        if (_healthData.IsMinimum)
            Die();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _healthData.onMinimumReached -= _die;
    }

    private void Die() => _livingData.ShouldDieTrigger = true;
}
