using System.Collections;

namespace Game;

/// <summary>Fires straight bullets for as long as its slot keeps requesting the ability.</summary>
public sealed class GunAbilityState : FirearmAbilityState
{
    private const float FirstShotSeconds = 0.5f;

    /// <summary>The key of the slot's usage data.</summary>
    [Serialized]
    private string _bodyHandling = "BaseBody";

    /// <summary>The user's attribute that multiplies the time between shots.</summary>
    [Serialized]
    private GenericKey _cooldownAttKey;

    /// <summary>Outlives the ability, so that the last shot is not cut off.</summary>
    [Serialized]
    private VarField<AudioSourceCVK, AudioSource> _globalAudioSource = new();

    /// <summary>Turn at <see cref="_rotateSpeed"/> instead of the user's aiming speed.</summary>
    [Serialized]
    private bool _customRotateSpeed;

    /// <summary>Turn speed of the current use, by default the user's aiming speed at its start.</summary>
    [Serialized]
    private float _rotateSpeed;

    private GunAbilityDataSet _data;

    protected override float AimingSpeed => _rotateSpeed;

    protected override void BeforeStartAbilityRoutine()
    {
        base.BeforeStartAbilityRoutine();
        _globalAudioSource.Get(null);
        _data = Main.GetDataSet<GunAbilityDataSet>();
        if (!_customRotateSpeed)
            _rotateSpeed = base.AimingSpeed;
        ShootIn(FirstShotSeconds * Attribute(_cooldownAttKey));
        if (CanDebug)
            VDebug.Log("UpdateRegister " + Main.Name, this);
        PlayAnimation(_data.AbilityAnimPlay);
        HandleAnimPlayPivotOffsets(_data.AbilityAnimPlay);
    }

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        var usage = CurrentAbilityUser.GetDataSet<AbilityUsageDataSet>(_bodyHandling);
        while (usage.IsDesireUseAbility && Alive(Aimed))
            yield return null;
    }

    protected override void OnFinishOrCancelAbility()
    {
        base.OnFinishOrCancelAbility();
        if (CanDebug)
            VDebug.Log("UpdateUnregister " + Main.Name, this);
    }

    protected override void Shoot()
    {
        var facing = CurrentAbilityUser.MovementTransform.Rotation;
        _globalAudioSource.Value?.PlayOneShot(_data.Clip, ShotVolume);
        Spawn(_data.muzzlePrefab, Muzzle.Position, facing);
        FireBullet(_data.bulletPrefab, facing);
        ShootIn(Attribute(_cooldownAttKey) * CurrentSkill.AbilityCooldown);
    }
}
