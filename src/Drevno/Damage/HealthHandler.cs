namespace Drevno;

/// <summary>Subtracts the damage that the <see cref="DamageHandler"/> on its object receives.</summary>
public sealed class HealthHandler : Component
{
    [Serialized]
    private float maxHealth;

    private float currentHealth;

    /// <summary>Raised with the damager and the damage of a hit that is survived.</summary>
    public event Action<SceneObject?, float>? OnDamageAction;

    /// <summary>Raised with the direction of a blast that is survived.</summary>
    public event Action<Vector3>? OnExplosiveDamageAction;

    /// <summary>Raised by every hit that leaves no health, not only the first.</summary>
    public event Action? OnDeadAction;

    /// <summary>Raised with the fraction of full health.</summary>
    public event Action<float>? OnValueChanged;

    public float CurrentHealth
    {
        get => currentHealth;
        set
        {
            currentHealth = value;
            OnValueChanged?.Invoke(value.FractionOf(maxHealth));
        }
    }

    public bool IsDead { get; private set; }

    public void TakeDamage(SceneObject? damager, float damage)
    {
        CurrentHealth -= damage;
        if (currentHealth > 0)
        {
            OnDamageAction?.Invoke(damager, damage);
            return;
        }
        IsDead = true;
        OnDeadAction?.Invoke();
    }

    public void TakeExplosiveDamage(SceneObject? damager, float damage, Vector3 force)
    {
        TakeDamage(damager, damage);
        if (currentHealth > 0)
            OnExplosiveDamageAction?.Invoke(force);
    }

    /// <summary>Refills the health; <see cref="IsDead"/> stays as it is.</summary>
    public void ResetComponent() => CurrentHealth = maxHealth;

    protected override void WhenStarted()
    {
        ResetComponent();
        if (this.RequireComponent<DamageHandler>() is not { } handler)
            return;
        handler.OnDamageCallback += TakeDamage;
        handler.OnExplosiveDamageCallback += TakeExplosiveDamage;
    }
}
