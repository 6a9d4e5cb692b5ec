namespace Drevno;

/// <summary>Lets an object be hit. It keeps no health itself; see <see cref="HealthHandler"/>.</summary>
public sealed class DamageHandler : Component
{
    /// <summary>Raised with the damager and the damage.</summary>
    public event Action<SceneObject?, float>? OnDamageCallback;

    /// <summary>Raised with the damager, the damage and the direction of the blast.</summary>
    public event Action<SceneObject?, float, Vector3>? OnExplosiveDamageCallback;

    public Team Team { get; private set; }

    public void TakeDamage(SceneObject? damager, float damage) => OnDamageCallback?.Invoke(damager, damage);

    public void OnExplosiveDamage(SceneObject? damager, float damage, Vector3 direction) =>
        OnExplosiveDamageCallback?.Invoke(damager, damage, direction);

    protected override void WhenStarted() => Team = TeamComponent.Of(this);
}
