namespace Drevno;

/// <summary>A pooled bullet that returns to its pool after its first damaging hit.</summary>
public sealed class Damager_Bullet : Damager, IPoolableObject
{
    /// <summary>The layers that splash damage reaches.</summary>
    private static readonly LayerMask layerMask = 1 << 7 | 1 << 13;

    [Serialized]
    private string poolName = "Bullet";

    /// <summary>The template of the hit effect, which is taken from its own pool.</summary>
    [Serialized]
    private PooledParticle_Deprecetad? particle;

    /// <summary>Also damage and push the bodies nearby, whatever their team.</summary>
    [Serialized]
    private bool isExplosive;

    /// <summary>The radius of the explosion.</summary>
    [Serialized]
    private float range = 1;

    /// <summary>The strength of the explosion's push.</summary>
    [Serialized]
    private float force = 1;

    /// <summary>Splash damage as a fraction of the direct damage.</summary>
    [Serialized]
    private float explosiveDamage = 0.2f;

    /// <summary>From the bullet to the center of the push.</summary>
    [Serialized]
    private Vector3 forceCenterOffset;

    private Rigidbody? rb;
    private Collider[]? _nearby;
    private Collider? _ignoredShooter;

    public float ActivateTime { get; set; }

    public float CloneCooldown => 0;

    public bool IsActive { get; set; }

    string IPoolableObject.Name => poolName;

    public void Activate() { }

    public void Deactivate() => SceneObject.SetActive(false);

    /// <param name="force">The initial velocity.</param>
    public void Fire(Vector3 from, Vector3 force, bool useGravity)
    {
        Transform.Position = from;
        rb ??= this.RequireComponent<Rigidbody>();
        if (rb is null)
            return;
        rb.UseGravity = useGravity;
        rb.Velocity = force;
    }

    public override void OnDamageGiven(DamageHandler damageHandler)
    {
        base.OnDamageGiven(damageHandler);
        if (particle is IPoolableObject effect && PoolManager.Instance?.GetObject(effect.Name) is { } instance)
            instance.SceneObject.Transform.Position = Transform.Position;
        if (isExplosive)
            Explode(damageHandler.SceneObject);
        if (!PoolManager.TryReturn(SceneObject))
            Deactivate();
    }

    /// <summary>Passes through the collider until the bullet is deactivated.</summary>
    internal void IgnoreShooter(Collider? shooter)
    {
        if (!TryGetComponent(out Collider? own))
            return;
        if (Alive(_ignoredShooter))
            Physics.Ignore(own, _ignoredShooter, ignore: false);
        _ignoredShooter = shooter;
        if (Alive(shooter))
            Physics.Ignore(own, shooter);
    }

    protected override void WhenDisabled() => IgnoreShooter(null);

    private void Explode(SceneObject directlyHit)
    {
        var center = Transform.Position;
        _nearby ??= new Collider[32];
        var count = Physics.OverlapSphere(center, range, ref _nearby, layerMask, triggers: true);
        foreach (var other in _nearby.AsSpan(0, count))
        {
            if (
                !Alive(other)
                || other.AttachedRigidbody is null
                || other.SceneObject == directlyHit
                || !other.TryGetComponent(out DamageHandler? handler)
            )
                continue;
            handler.OnExplosiveDamage(
                Owner,
                explosiveDamage * Damage,
                MathUtil.Normalized(other.Transform.Position - center)
            );
            if (Alive(handler) && handler.SceneObject.ActiveInHierarchy)
                other.AttachedRigidbody?.AddExplosionForce(force, center + forceCenterOffset, range);
        }
        Array.Clear(_nearby);
    }
}
