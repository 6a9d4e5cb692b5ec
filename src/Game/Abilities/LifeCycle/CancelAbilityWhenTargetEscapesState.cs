namespace Game;

/// <summary>
/// Cancels the ability once its user's target is lost or too far away, so that a telegraphed lunge can be dodged.
/// </summary>
public sealed class CancelAbilityWhenTargetEscapesState : MonoStateComponent
{
    [Serialized]
    private float _maxDistance = 4;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnUpdate(s => s.CancelIfEscaped());
    }

    private void CancelIfEscaped()
    {
        var ability = Main.GetDataSet<OrdynGeneralAbilityDataSet>();
        var user = ability.AbilityUser;
        if (
            user.GetDataSet<AgentTargetingDataSet>().CurrentTarget is not { } target
            || Vector3.Distance(user.MovePosition(), target.MovePosition()) > _maxDistance
        )
            ability.RequestCancelAbility();
    }
}
