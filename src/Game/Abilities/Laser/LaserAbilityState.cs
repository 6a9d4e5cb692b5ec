/*
 * Fires one beam from each eye at a point on the target, waits briefly and then reports the hit.
 * While the ability runs, each update moves the beams' starts along with the eyes. Both beams are
 * removed when the ability finishes or is cancelled.
 */
using System.Collections;

namespace Game;

/// <summary>Staggers the target with two beams from the user's eyes, and hits it a moment later.</summary>
public sealed class LaserAbilityState : TargetedRoutineAbilityState
{
    private const float HitDelay = 0.4f;

    /// <summary>On the target's blackboard: where the beams end.</summary>
    [Serialized]
    private TransformCVK _targetedTransformCVK;

    [Serialized]
    private SceneObject _staggerDisablePrefab;

    /// <summary>A target with one of these tags is hit but not staggered.</summary>
    [Serialized]
    private List<GenericKey> _mustNotExistTags = [];

    private LaserAbilityDataSet _data;
    private Transform _leftEyeTransform;
    private Transform _rightEyeTransform;
    /// <summary>
    /// Null until the routine fires, and throughout a use that has no target.
    /// </summary>
    private SceneObject? _leftLaser;
    private SceneObject? _rightLaser;

    protected override void BeforeStartAbilityRoutine()
    {
        base.BeforeStartAbilityRoutine();
        _data = Main.GetDataSet<LaserAbilityDataSet>();
        _leftEyeTransform = CurrentAbilityUser.Pivot(_data.LeftEyeTransformCVK);
        _rightEyeTransform = CurrentAbilityUser.Pivot(_data.RightEyeTransformCVK);
    }

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        if (CurrentTarget is not { } target)
            yield break;
        RotateToCurrentTarget();
        Rigidbody.Velocity = Vector3.Zero;
        // Both beams share this one point, so they converge on the target.
        var aim = target.Pivot(_targetedTransformCVK);
        _leftLaser = Fire(_leftEyeTransform, aim);
        _rightLaser = Fire(_rightEyeTransform, aim);
        if (!target.HasAnyTag(_mustNotExistTags))
            target.OfferDisable(_staggerDisablePrefab);
        yield return Yielders.Get(HitDelay);
        // CurrentTarget is read again after the wait, so the hit goes to whatever is the target by
        // then, not to the one captured at the start.
        TryNotifyPhysicalHit(CurrentTarget);
    }

    protected override void OnAbilityUpdate()
    {
        base.OnAbilityUpdate();
        // Only the start is moved here; the far end is given to the Beam once, as its Target. The
        // null checks cover updates that come while no beam is out.
        _leftLaser?.Transform.Position = _leftEyeTransform.Position;
        _rightLaser?.Transform.Position = _rightEyeTransform.Position;
    }

    protected override void OnFinishOrCancelAbility()
    {
        base.OnFinishOrCancelAbility();
        // Done here and not at the end of the routine, because a cancel during the 0.4 seconds of
        // waiting would skip that end and leave the beams in the scene.
        Despawn(ref _leftLaser);
        Despawn(ref _rightLaser);
    }

    private SceneObject Fire(Transform eye, Transform aim)
    {
        _data.AudioSource.PlayOneShot(_data.LaserSound);
        // The beam starts out facing its end: from an eye at (0, 2, 0) to a point at (0, 1, 3), it
        // looks along (0, -1, 3).
        var laser = Spawn(_data.LaserPrefab, eye.Position, MathUtil.LookRotation(aim.Position - eye.Position))!;
        laser.GetComponent<Beam>()!.Target = aim;
        return laser;
    }
}
