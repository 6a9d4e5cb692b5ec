namespace Game;

/// <summary>Base of the gun and the sniper rifle: tracks the initial target and fires at intervals.</summary>
public abstract class FirearmAbilityState : TargetedRoutineAbilityState
{
    protected const float ShotVolume = 0.35f;
    private const float TurnRate = 4;

    /// <summary>The user's attribute that sets the turn speed.</summary>
    [Serialized]
    private GenericKey _aimingSpeedAttKey;

    /// <summary>The user's attribute that multiplies the bullet's speed.</summary>
    [Serialized]
    private GenericKey _projectileSpeedAttKey;

    private double _nextShootTime;

    /// <summary>The target at the start of this use; it may have been destroyed since.</summary>
    protected IMainBehaviour? Aimed { get; private set; }

    protected Transform Muzzle => CurrentAbilityUser.Muzzle();

    protected virtual float AimingSpeed => Attribute(_aimingSpeedAttKey);

    protected override void BeforeStartAbilityRoutine()
    {
        base.BeforeStartAbilityRoutine();
        Aimed = CurrentTarget;
    }

    protected override void OnAbilityUpdate()
    {
        if (!Alive(Aimed))
            return;
        if (AbilityExtensions.LevelLook(MoveTransform.Position, Aimed.MovePosition()) is { } look)
            MoveTransform.Rotation = Quaternion.Lerp(
                MoveTransform.Rotation,
                look,
                Math.Min(AimingSpeed * TurnRate * Time.Delta, 1)
            );
        if (Time.Now > _nextShootTime)
            Shoot();
    }

    /// <summary>Fires, and schedules the next shot.</summary>
    protected abstract void Shoot();

    protected void ShootIn(float seconds) => _nextShootTime = Time.Now + seconds;

    /// <summary>The current value of one of the user's attributes.</summary>
    protected float Attribute(GenericKey key) =>
        CurrentAbilityUser.GetDataSet<OrdynNumericAttributeDataSet>(key.ID).Current;

    protected void FireBullet(SceneObject template, Quaternion rotation, Transform? homingTarget = null)
    {
        var bullet = Spawn(template, Muzzle.Position, rotation)!.GetComponent<ProjectileMover>()!;
        bullet.SetIgnoredCollider(Character?.Collider);
        (bullet.Owner, bullet.Applier) = (CurrentAbilityUser, Main);
        (bullet.Target, bullet.SpeedMultiplier) = (homingTarget, Attribute(_projectileSpeedAttKey));
    }
}
