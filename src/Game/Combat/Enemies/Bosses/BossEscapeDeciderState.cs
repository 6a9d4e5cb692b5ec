namespace Game;

/// <summary>
/// Triggers an escape once the boss has lost enough health since this state was entered. Healing offsets the loss.
/// </summary>
public sealed class BossEscapeDeciderState : MonoStateComponent
{
    private EscapingBossDataSet _escapingBossData;
    private float _remainingHealthToEscape;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _escapingBossData = Main.GetDataSet<EscapingBossDataSet>();
        VDebug.Log("RemainingDamageReseted");
        _remainingHealthToEscape = _escapingBossData.RequiredDamageToEscape;
        this.OnValueChanged(RQAttributes.GetHealth(Main), (s, _, old, health) => s.OnDamage(old - health));
    }

    private void OnDamage(float damage)
    {
        _remainingHealthToEscape -= damage;
        _escapingBossData.ShouldEscapeTrigger = _remainingHealthToEscape <= 0;
    }
}
