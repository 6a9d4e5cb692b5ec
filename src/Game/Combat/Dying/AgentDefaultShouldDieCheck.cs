namespace Game;

/// <summary>Triggers its main's death when health reaches the minimum.</summary>
public sealed class AgentDefaultShouldDieCheck : MonoStateComponent
{
    [Serialized]
    private GenericKey _healthAttributeKey;

    private OrdynLivingDataSet _livingData;
    private OrdynNumericAttributeDataSet _healthData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _livingData = Main.GetDataSet<OrdynLivingDataSet>();
        _healthData = Main.GetDataSet<OrdynNumericAttributeDataSet>(_healthAttributeKey.ID);
        this.OnMinimumReached(_healthData, (s, _, _, _) => s.Die());
        // Health may have reached the minimum before this state was entered.
        if (_healthData.IsMinimum)
            Die();
    }

    private void Die() => _livingData.ShouldDieTrigger = true;
}
