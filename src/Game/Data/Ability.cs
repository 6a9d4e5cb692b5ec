namespace Game;

/// <summary>One entry of a character's abilities.</summary>
public record struct Ability
{
    [Serialized]
    public SceneObject? AbilityPrefab;

    /// <summary>
    /// Meters; the AI only uses it on targets closer than this. The enemy's <c>_viewRadius</c>, the host's
    /// <c>Sensor</c> and the <c>_raycastDistance</c> of <c>AgentMindAbilityCasting</c> limit it further.
    /// </summary>
    [Serialized]
    public float AbilityRange;

    /// <summary>Seconds from the end of a use, before the user's cooldown multiplier applies.</summary>
    [Serialized]
    public float AbilityCooldown;

    /// <summary>Multiplied by the user's power.</summary>
    [Serialized, NotNegative]
    public float AbilityDamage;

    /// <summary>The body slot that runs it.</summary>
    [Serialized]
    public GenericKey BodyType;
}
