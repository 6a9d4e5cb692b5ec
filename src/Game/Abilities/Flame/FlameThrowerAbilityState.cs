/*
 * Mounts the ability's flame object on the user's pivot and swings the aim back and forth until
 * the target is lost or the time is up. The routine mounts the flame, starts the sweep, waits,
 * then shows the flame and idles while a target exists. Sweep runs beside it on fixed updates, and
 * OnAbilityUpdate requests the timed cancel. OnFinishOrCancelAbility takes the flame back and ends
 * the sweep, using references cached before the routine starts.
 */
using System.Collections;

namespace Game;

/// <summary>Sweeps a flame from side to side around the initial direction to the target.</summary>
public sealed class FlameThrowerAbilityState : TargetedRoutineAbilityState
{
    /// <summary>On the user's blackboard: where the flame is mounted.</summary>
    [Serialized]
    private TransformCVK _weaponPivot;

    /// <summary>Seconds before the flame shows and burns.</summary>
    [Serialized]
    private float _activateFXDelay;

    /// <summary>Degrees to either side.</summary>
    [Serialized]
    private float _rotateAngle;

    /// <summary>Degrees per second.</summary>
    [Serialized]
    private float _rotationSpeed;

    /// <summary>Euler angles of the sweep's center; each use sets the yaw.</summary>
    [Serialized]
    private Vector3 _startRotation;

    /// <summary>When false, the flame burns for as long as the user has a target.</summary>
    [Serialized]
    private bool _cancelAbilityAfter;

    [Serialized]
    private float _cancelAfterSec = 1;

    private FlameThrowerAbilityDataSet _data;
    private FlameThrowerDamage _damage;
    private Subscription? _sweep;
    private Quaternion _rotation;
    private bool _rotatingToPositive;
    private double _cancelAt;

    protected override void BeforeStartAbilityRoutine()
    {
        base.BeforeStartAbilityRoutine();
        _data = Main.GetDataSet<FlameThrowerAbilityDataSet>();
        _damage = _data.FlameThrowerPrefab.GetComponent<FlameThrowerDamage>()!;
        // Counted from before the activation delay: with 1 second here and a delay of 0.4, the
        // flame shows for about 0.6.
        _cancelAt = Time.Now + _cancelAfterSec;
    }

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        if (CurrentTarget is not { } target)
            yield break;
        PlayAnimation(_data.AbilityAnimPlay);
        HandleAnimPlayPivotOffsets(_data.AbilityAnimPlay);
        MountFlame();
        _data.AudioSource.Play();
        BeginSweep(target.MovementTransform.Position);
        yield return Yielders.Get(_activateFXDelay);
        _data.FlameThrowerPrefab.SetActive(true);
        _data.FlameParticle.Play();
        // This only keeps the routine alive; the sweep has its own subscription.
        while (CurrentTarget is not null)
            yield return null;
    }

    protected override void OnAbilityUpdate()
    {
        if (_cancelAbilityAfter && Time.Now >= _cancelAt)
            GeneralAbilityData.RequestCancelAbility();
    }

    protected override void OnFinishOrCancelAbility()
    {
        base.OnFinishOrCancelAbility();
        _damage.IsFiring = false;
        _data.FlameParticle.Stop();
        _data.AudioSource.Stop();
        // The flame belongs to the ability's main, so it must not stay parented to the user's
        // pivot after the use.
        _data.FlameThrowerPrefab.Transform.SetParent(Main.MovementTransform);
        _sweep?.Release();
    }

    private void MountFlame()
    {
        var (flame, pivot) = (_data.FlameThrowerPrefab, CurrentAbilityUser.Pivot(_weaponPivot));
        // Hidden while it is moved and until the delay in the routine has passed.
        flame.SetActive(false);
        flame.Transform.SetPositionAndRotation(pivot.Position, pivot.Rotation);
        flame.Transform.SetParent(pivot);
        (_damage.Applier, _damage.Owner, _damage.IsFiring) = (Main, CurrentAbilityUser, true);
    }

    private void BeginSweep(Vector3 center)
    {
        // Only the yaw comes from the target's direction; the serialized pitch and roll stay.
        _startRotation.Y = MathUtil.ToEuler(MathUtil.LookRotation(center - MoveTransform.Position)).Y;
        _rotatingToPositive = true;
        MoveTransform.Rotation = MovementData.DesiredLookRotation = _rotation = MathUtil.Euler(_startRotation);
        _sweep = this.OnFixedUpdate(s => s.Sweep());
    }

    private void Sweep()
    {
        // With a center yaw of 90 and an angle of 30, the ends are 120 and 60. The first swing
        // covers 30 degrees, later ones 60.
        var end = MathUtil.Euler(_startRotation + Vector3.UnitY * (_rotatingToPositive ? _rotateAngle : -_rotateAngle));
        MovementData.DesiredLookRotation = _rotation = MathUtil.RotateTowards(
            _rotation,
            end,
            _rotationSpeed * Time.FixedDelta
        );
        Rigidbody.MoveRotation(_rotation);
        // Reversing only on arrival makes the next step head for the opposite end.
        if (MathUtil.Near(_rotation, end))
            _rotatingToPositive = !_rotatingToPositive;
    }
}
