namespace Game;

/// <summary>Names the numbers that characters carry, and finds them on a main.</summary>
public sealed class RQAttributes : PersistentSingleton<RQAttributes>
{
    [Serialized]
    private GenericKey _healthAttribute;

    [Serialized]
    private GenericKey _powerAttribute;

    [Serialized]
    private GenericKey _moveSpeedAttribute;

    [Serialized]
    private GenericKey _turnSpeedAttribute;

    [Serialized]
    private GenericKey _cooldownAttribute;

    [Serialized]
    private GenericKey _projectileSpeedAttribute;

    [Serialized]
    private GenericKey _aimingSpeedAttribute;

    public static GenericKey HealthAttribute => instance!._healthAttribute;

    public static GenericKey PowerAttribute => instance!._powerAttribute;

    public static GenericKey MoveSpeed => instance!._moveSpeedAttribute;

    public static GenericKey TurnSpeed => instance!._turnSpeedAttribute;

    public static GenericKey CooldownMultiplier => instance!._cooldownAttribute;

    public static GenericKey ProjectileSpeedMultiplier => instance!._projectileSpeedAttribute;

    public static GenericKey AimingSpeedMultiplier => instance!._aimingSpeedAttribute;
}
