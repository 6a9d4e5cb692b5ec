using System.Collections;

namespace Game;

/// <summary>The flytrap's lash as an ability. The first bite roots the plant permanently.</summary>
public sealed class FlytrapBiteAbilityState : TargetedRoutineAbilityState
{
    /// <summary>Names the point of the target that is struck.</summary>
    [Serialized]
    private TransformCVK _targetedTransformCVK;

    [Serialized]
    private Ease _easeType;

    [Serialized]
    public Ease easeTypeToIdle;

    /// <summary>Seconds from the start of the bite to its hit.</summary>
    [Serialized]
    private float _duration = 0.2f;

    /// <summary>Seconds for the tip to return.</summary>
    [Serialized]
    private float _durationToIdle = 0.3f;

    private TentacleLash _lash;

    protected override void BeforeStartAbilityRoutine()
    {
        base.BeforeStartAbilityRoutine();
        _lash = new(CurrentAbilityUser.GetDataSet<FlytrapDataSet>(), GOPool);
        (MovementData.CanMove, Rigidbody.IsKinematic) = (false, true);
    }

    protected override void OnAbilityUpdate()
    {
        if (CurrentTarget is null)
            return;
        _lash.RestIfIdle();
        RotateToCurrentTarget();
    }

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        if (CurrentTarget is not { } target)
            yield break;
        var point = target.Pivot(_targetedTransformCVK);
        _lash.Reach(point, _duration, _easeType);
        yield return Yielders.Get(_duration);
        if (CurrentTarget is not null && Alive(target))
        {
            _lash.Retract(_durationToIdle, easeTypeToIdle, _lash.Finish);
            TryNotifyPhysicalHit(CurrentTarget);
            _lash.ShowHit(point);
        }
        yield return StartRoutine(_lash.PlaySounds());
        yield return Yielders.Get(_durationToIdle);
    }

    protected override void OnFinishOrCancelAbility()
    {
        base.OnFinishOrCancelAbility();
        _lash.Finish();
        Rigidbody.IsKinematic = false;
    }
}
