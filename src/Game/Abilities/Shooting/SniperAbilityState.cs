using System.Collections;

namespace Game;

/// <summary>Draws an aim line to the target and fires homing bullets at a fixed interval for as long as it has the target.</summary>
public sealed class SniperAbilityState : FirearmAbilityState
{
    /// <summary>Raised at every shot, an enemy's too.</summary>
    [Serialized]
    private EventSignalContainer? _feedbackEvent;

    /// <summary>On the target's blackboard: the point aimed at.</summary>
    [Serialized]
    private VarField<TransformCVK, Transform> _targetedTransform = new();

    private SniperAbilityDataSet _data;

    private Transform AimPoint => _targetedTransform.Value ?? Aimed!.MovementTransform;

    protected override void BeforeStartAbilityRoutine()
    {
        base.BeforeStartAbilityRoutine();
        _data = Main.GetDataSet<SniperAbilityDataSet>();
        if (Aimed is null)
            return;
        _targetedTransform.Get(Aimed.GetBlackboard());
        ShootIn(_data.shootDelay);
        DrawLine();
        _data.LineRenderer.Enabled = true;
        _data.AudioSource.Clip = _data.ChargingClip;
        _data.AudioSource.Play();
    }

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        while (Aimed is not null && IsStillTarget(Aimed))
            yield return null;
    }

    protected override void OnAbilityUpdate()
    {
        base.OnAbilityUpdate();
        if (Aimed is not null)
            DrawLine();
    }

    protected override void OnFinishOrCancelAbility()
    {
        base.OnFinishOrCancelAbility();
        _data.LineRenderer.Enabled = false;
        _data.AudioSource.Stop();
    }

    protected override void Shoot()
    {
        _data.AudioSource.Stop();
        _data.AudioSource.PlayOneShot(_data.Clip, ShotVolume);
        _feedbackEvent?.Raise();
        FireBullet(_data.bulletPrefab, Muzzle.Rotation, AimPoint);
        ShootIn(_data.shootDelay);
    }

    private void DrawLine() => _data.LineRenderer.SetPositions([Muzzle.Position, AimPoint.Position]);
}
