namespace Game;

/// <summary>Requests the ability, only once, when the target it had on entering comes close.</summary>
public sealed class RQSuicideBomberExplosionTriggerCheck : MonoStateComponent
{
    /// <summary>Meters; keep it above the ability's range, at which the chase stops.</summary>
    [Serialized]
    private float _triggerDistance;

    private Transform? _currentTargetTransform;
    private bool _explodedOnce;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _currentTargetTransform = Main.GetDataSet<AgentTargetingDataSet>().CurrentTarget?.MovementTransform;
        this.OnUpdate(s => s.Check());
    }

    private void Check()
    {
        if (_explodedOnce || !Alive(_currentTargetTransform))
            return;
        if (Vector3.Distance(_currentTargetTransform.Position, Main.MovementTransform.Position) >= _triggerDistance)
            return;
        RQAttributes.GetBaseBodyAbilityUsage(Main).IsDesireUseAbility = true;
        _explodedOnce = true;
    }
}
