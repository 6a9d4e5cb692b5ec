namespace Game;

/// <summary>Two hits within one animation: the first knocks the target back, the second also up.</summary>
public sealed class DanceAbilityState : TwoHitAbilityState
{
    private Vector3 _direction;

    protected override void BeforeStartAbilityRoutine()
    {
        base.BeforeStartAbilityRoutine();
        if (CurrentTarget is { } target)
            _direction = MathUtil.Normalized(target.MovePosition() - MoveTransform.Position);
    }

    protected override void OnFirstHit(IMainBehaviour victim) => victim.KnockBack(_direction * Data.PunchForce);

    protected override void OnSecondHit(IMainBehaviour victim) =>
        victim.KnockBack(_direction with { Y = 1 } * Data.PunchForce);
}
