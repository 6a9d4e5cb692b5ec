using System.Collections;

namespace Game;

/// <summary>Freezes the target at once, then breaks the ice with a homing bullet.</summary>
public sealed class FreezeAbilityState : TargetedRoutineAbilityState
{
    private const float ShotDelay = 0.5f;
    private const float Recovery = 0.1f;
    private const float ArrivalDistance = 0.3f;

    /// <summary>Fraction of the remaining distance that the bullet covers per second.</summary>
    private const float HomingRate = 25;

    [Serialized]
    private SceneObject _frozenDisablePrefab;

    /// <summary>On the target's blackboard: where the bullet flies.</summary>
    [Serialized]
    private TransformCVK _targetedTransformCVK;

    /// <summary>Raised at the hit when the player is the user.</summary>
    [Serialized]
    private EventSignalContainer? _feedbackEvent;

    /// <summary>Hit while the target is still frozen, so that a lethal hit shatters it.</summary>
    [Serialized]
    private bool _hitsBeforeThaw;

    private FreezeAbilityDataSet _data;
    private SceneObject? _bullet;

    /// <summary>Set while the freeze applied by this use is active.</summary>
    private OrdynDisableReceiverDataSet? _frozen;

    protected override void BeforeStartAbilityRoutine()
    {
        base.BeforeStartAbilityRoutine();
        _data = Main.GetDataSet<FreezeAbilityDataSet>();
        HandleAnimPlayPivotOffsets(_data.AbilityAnimPlay);
    }

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        if (CurrentTarget is not { } target)
            yield break;
        var aim = target.Pivot(_targetedTransformCVK);
        PlayAnimation(_data.AbilityAnimPlay);
        _data.AudioSource.PlayOneShot(_data.FreezeSound);
        Rigidbody.Velocity = Vector3.Zero;
        Freeze(target.TryGetDataSet<OrdynDisableReceiverDataSet>());
        yield return Yielders.Get(ShotDelay);

        var muzzle = CurrentAbilityUser.Muzzle();
        _bullet = Spawn(_data.BulletPrefab, muzzle.Position, MathUtil.LookRotation(muzzle.Forward))!;
        _data.AudioSource.PlayOneShot(_data.ShootSound);
        var bullet = _bullet.Transform;
        while (Alive(aim) && Vector3.Distance(bullet.Position, aim.Position) > ArrivalDistance)
        {
            bullet.Position = Vector3.Lerp(bullet.Position, aim.Position, Math.Min(Time.Delta * HomingRate, 1));
            yield return null;
        }

        Despawn(ref _bullet);
        if (!_hitsBeforeThaw)
            Thaw();
        RaisePlayerFeedback(_feedbackEvent);
        TryNotifyPhysicalHit(CurrentTarget);
        Thaw();
        _data.AudioSource.PlayOneShot(_data.IceBreakSound);
        yield return Yielders.Get(Recovery);
    }

    protected override void OnFinishOrCancelAbility()
    {
        base.OnFinishOrCancelAbility();
        Despawn(ref _bullet);
        Thaw();
    }

    private static int PriorityOf(SceneObject disable) => disable.GetComponent<OrdynCharacterDisableObject>()!.Priority;

    private void Freeze(OrdynDisableReceiverDataSet? receiver)
    {
        if (receiver is null || receiver.ActiveDisablePrefab == _frozenDisablePrefab)
            return;
        if (receiver.ActiveDisablePrefab is { } active && PriorityOf(active) > PriorityOf(_frozenDisablePrefab))
            return;
        _frozen = receiver;
        receiver.ActiveDisablePrefab = null;
        receiver.ActiveDisablePrefab = _frozenDisablePrefab;
    }

    private void Thaw()
    {
        (var receiver, _frozen) = (_frozen, null);
        if (receiver?.ActiveDisablePrefab == _frozenDisablePrefab)
            receiver.ActiveDisablePrefab = null;
    }
}
