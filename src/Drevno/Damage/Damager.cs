namespace Drevno;

/// <summary>Damages objects of other teams that touch the trigger collector on its object.</summary>
public class Damager : Component
{
    /// <summary>The object that is credited with the damage.</summary>
    [Serialized]
    public SceneObject? Owner;

    [Serialized, NotNegative]
    public float Damage;

    [Serialized]
    public Team Team;

    public void Initialize(SceneObject? owner, Team team) => (Owner, Team) = (owner, team);

    public virtual void OnCollision(Collider other)
    {
        if (other.TryGetComponent(out DamageHandler? handler) && handler.Team != Team)
            OnDamageGiven(handler);
    }

    public virtual void OnDamageGiven(DamageHandler damageHandler) => damageHandler.TakeDamage(Owner, Damage);

    protected override void WhenStarted() => this.RequireComponent<TriggerCollector>()?.Assign(OnCollision);
}
