namespace Drevno;

/// <summary>Fires pooled bullets for the team of its object.</summary>
public sealed class BulletShooter : Component
{
    /// <summary>Only its pool name is used.</summary>
    [Serialized]
    public Damager_Bullet BulletTemplate;

    /// <summary>The launch speed in meters per second.</summary>
    [Serialized]
    private float fireForce = 10;

    /// <summary>Minimum seconds between two shots.</summary>
    [Serialized]
    private float shootCooldown = 1;

    /// <summary>The muzzle effect.</summary>
    [Serialized]
    private ParticleSystem? particle;

    /// <summary>A clip of the <see cref="AudioManager"/>; may be empty.</summary>
    [Serialized]
    private string shootSoundName = "";

    private Team team;
    private Collider? collider;
    private double lastShootingTime;

    public float ShootingCooldown => shootCooldown;

    private string BulletPoolName => ((IPoolableObject)BulletTemplate).Name;

    public bool CanShoot() =>
        shootCooldown < Time.Now - lastShootingTime && PoolManager.Instance?.HasObject(BulletPoolName) == true;

    /// <summary>Ignores the cooldown; check <c>CanShoot</c> first.</summary>
    public void ShootBullet(Vector3 from, Vector3 direction) => PrepareShot()?.Fire(from, direction * fireForce, false);

    /// <summary>
    /// Uses the low arc and ignores the cooldown. Fires at maximum range if the target is out of range.
    /// </summary>
    public void ShootBulletUsingGravity(Vector3 from, Vector3 to)
    {
        ProjectileHelper.ComputeDirectionToHitTargetWithSpeed(
            from,
            to,
            Physics.Gravity.Y,
            fireForce,
            out _,
            out var flatArc
        );
        PrepareShot()?.Fire(from, flatArc * fireForce, true);
    }

    /// <summary>For authored calls: lobs a bullet from this object if the cooldown allows it.</summary>
    public void ShootAt(Transform target)
    {
        if (CanShoot())
            ShootBulletUsingGravity(Transform.Position, target.Position);
    }

    protected override void WhenStarted() => (team, collider) = (TeamComponent.Of(this), GetComponent<Collider>());

    private Damager_Bullet? PrepareShot()
    {
        if (PoolManager.Instance?.GetObject(BulletPoolName) is not Damager_Bullet bullet)
            return null;
        bullet.Initialize(SceneObject, team);
        bullet.IgnoreShooter(collider);
        particle?.Play();
        lastShootingTime = Time.Now;
        if (shootSoundName.Length > 0)
            AudioManager.Instance?.PlayClip(shootSoundName, true);
        return bullet;
    }
}
