/*
 * Gives static access to attribute keys authored on a singleton, and to the data sets that a main
 * keeps under them. The numeric getters pass a key to Of, which looks up the main's data set by
 * the key's ID. The ability getters use fixed string ids instead of authored keys. Only
 * GetPlayerHealth has a fallback for a main without the data.
 */
namespace Game;

/// <summary>Holds the keys of the character attributes and looks the attributes up on a main.</summary>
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

    /// <summary>
    /// The key properties need the singleton to exist: the null-forgiving operator checks nothing,
    /// so an access without an instance throws.
    /// </summary>
    public static GenericKey HealthAttribute => instance!._healthAttribute;

    public static GenericKey PowerAttribute => instance!._powerAttribute;

    public static GenericKey MoveSpeed => instance!._moveSpeedAttribute;

    public static GenericKey TurnSpeed => instance!._turnSpeedAttribute;

    public static GenericKey CooldownMultiplier => instance!._cooldownAttribute;

    public static GenericKey ProjectileSpeedMultiplier => instance!._projectileSpeedAttribute;

    public static GenericKey AimingSpeedMultiplier => instance!._aimingSpeedAttribute;

    /// <summary>
    /// GetPlayerHealth ends up here with RQMainGroups.Player when the body has no health of its
    /// own.
    /// </summary>
    public static OrdynNumericAttributeDataSet GetHealth(IMainBehaviour main) => Of(main, HealthAttribute);

    /// <summary>Health of the mind or its host; a machine without its own relies on that of the mind inside.</summary>
    public static OrdynNumericAttributeDataSet GetPlayerHealth(IMainBehaviour body) =>
        body.TryGetDataSet<OrdynNumericAttributeDataSet>(HealthAttribute.ID) ?? GetHealth(RQMainGroups.Player);

    public static OrdynNumericAttributeDataSet GetPower(IMainBehaviour main) => Of(main, PowerAttribute);

    public static OrdynNumericAttributeDataSet GetMoveSpeed(IMainBehaviour main) => Of(main, MoveSpeed);

    public static OrdynNumericAttributeDataSet GetTurnSpeed(IMainBehaviour main) => Of(main, TurnSpeed);

    public static OrdynNumericAttributeDataSet GetCooldownMultiplier(IMainBehaviour main) =>
        Of(main, CooldownMultiplier);

    public static OrdynNumericAttributeDataSet GetProjectileSpeedMultiplier(IMainBehaviour main) =>
        Of(main, ProjectileSpeedMultiplier);

    public static OrdynNumericAttributeDataSet GetAimingSpeedMultiplier(IMainBehaviour main) =>
        Of(main, AimingSpeedMultiplier);

    /// <summary>
    /// Skill and interaction data have the same type, so only the id tells them apart; it must
    /// match the id the data set is registered under.
    /// </summary>
    public static AbilityTypeDataSet GetSkillData(IMainBehaviour main) => main.GetDataSet<AbilityTypeDataSet>("Skill");

    public static AbilityTypeDataSet GetInteractionData(IMainBehaviour main) =>
        main.GetDataSet<AbilityTypeDataSet>("Interaction");

    /// <summary>
    /// Base body and upper body usage also share a type and differ only by id.
    /// </summary>
    public static AbilityUsageDataSet GetBaseBodyAbilityUsage(IMainBehaviour main) =>
        main.GetDataSet<AbilityUsageDataSet>("BaseBody");

    public static AbilityUsageDataSet GetUpperBodyAbilityUsage(IMainBehaviour main) =>
        main.GetDataSet<AbilityUsageDataSet>("UpperBody");

    /// <summary>
    /// Looks up by type and ID together, so an attribute stored under the same ID as another type
    /// of data set is not what this asks for.
    /// </summary>
    private static OrdynNumericAttributeDataSet Of(IMainBehaviour main, GenericKey attribute) =>
        main.GetDataSet<OrdynNumericAttributeDataSet>(attribute.ID);
}
