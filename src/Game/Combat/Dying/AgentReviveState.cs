/*
 * Clears the dead flag, refills health and finishes, all during entry.
 */
namespace Game;

/// <summary>Revives its main at full health.</summary>
public sealed class AgentReviveState : MonoStateComponent
{
    [Serialized]
    private GenericKey _healthAttributeKey;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<OrdynLivingDataSet>().IsDead = false;
        // At minimum health, AgentDefaultShouldDieCheck would trigger death again on its next
        // entry.
        Main.GetDataSet<OrdynNumericAttributeDataSet>(_healthAttributeKey.ID).SetCurrentMaximum();
        FinishIfNot();
    }
}
