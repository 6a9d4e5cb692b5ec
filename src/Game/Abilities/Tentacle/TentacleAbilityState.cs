/*
 * Tweens the head of one tentacle to the strike point, reports the hit after Duration, then shows
 * the effect and plays the sounds. The chosen tentacle is kept in _striking, so that Retract can
 * undo the strike both from the routine and from OnFinishOrCancelAbility. Retract clears that
 * field, so whichever call comes second does nothing.
 */
using System.Collections;

namespace Game;

/// <summary>Whips the target with whichever of the user's two tentacles is nearer to it.</summary>
public sealed class TentacleAbilityState : TargetedRoutineAbilityState
{
    private const float RestAmount = 0.75f;
    private const float StrikeAmount = 0.1f;
    private const float HitSoundDelay = 0.1f;
    /// <summary>
    /// With a Duration of 0.5, the hit comes at about 0.5 s, the hit sounds at 0.6 s and the end at
    /// 0.9 s.
    /// </summary>
    private const float Recovery = 0.3f;

    /// <summary>On the target's blackboard: the strike point.</summary>
    [Serialized]
    private TransformCVK _targetedTransformCVK;

    /// <summary>Raised at the hit when the player is the user.</summary>
    [Serialized]
    private EventSignalContainer? _feedbackEvent;

    [Serialized]
    public Ease easeType;

    /// <summary>Seconds from the start to the hit.</summary>
    [Serialized]
    public float Duration;

    private Tentacle? _striking;
    private Tween? _strike;

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        if (CurrentTarget is not { } target || NearerTentacle(target.MovePosition()) is not { } tentacle)
            yield break;
        var data = Main.GetDataSet<TentacleAbilityDataSet>();
        var strikePoint = target.Pivot(_targetedTransformCVK);
        _striking = tentacle;
        tentacle.Tail.Amount = StrikeAmount;
        // The goal is the point's position at this moment. A target that moves on is still hit,
        // since the hit does not depend on distance, and the effect appears at its new position.
        _strike = Tweens.Move(tentacle.Head, strikePoint.Position, Duration).Ease(easeType);
        yield return Yielders.Get(Duration);

        TryNotifyPhysicalHit(target);
        RaisePlayerFeedback(_feedbackEvent);
        Retract();
        Spawn(data.BloodPrefab, strikePoint.Position);
        data.AudioSource.PlayOneShot(data.TentacleWooshSound);
        yield return Yielders.Get(HitSoundDelay);
        data.AudioSource.PlayOneShot(data.TentacleHitSound);
        data.AudioSource.PlayOneShot(data.TentacleHitSound2);
        yield return Yielders.Get(Recovery);
    }

    /// <summary>
    /// Left empty to replace the base behaviour, which would turn the user toward the target every
    /// frame.
    /// </summary>
    protected override void OnAbilityUpdate() { }

    protected override void OnFinishOrCancelAbility()
    {
        base.OnFinishOrCancelAbility();
        Retract();
    }

    /// <summary>The left one on a tie; null if the user has no tentacles.</summary>
    private Tentacle? NearerTentacle(Vector3 point)
    {
        var user = CurrentAbilityUser.TryGetDataSet<TentacleAbilityUserDataSet>();
        // Both heads must be set: with only one, the ability ends without a strike.
        if (user is not { LeftHeadTarget: { } left, RightHeadTarget: { } right })
            return null;
        return Vector3.Distance(right.Position, point) < Vector3.Distance(left.Position, point)
            ? new(user.TentacleRightAnimator!, right, user.RightTentacleFirstPos!)
            : new(user.TentacleLeftAnimator!, left, user.LeftTentacleFirstPos!);
    }

    private void Retract()
    {
        if (_striking is not { } tentacle)
            return;
        // Stopped before the head is put back, because after a cancel the tween would still be
        // running and would pull the head away from its rest position.
        _strike?.Stop();
        (_striking, _strike) = (null, null);
        tentacle.Head.Position = tentacle.Rest.Position;
        tentacle.Tail.Amount = RestAmount;
    }

    private readonly record struct Tentacle(Tail Tail, Transform Head, Transform Rest);
}
