namespace Game;

/// <summary>One entry of a character's abilities.</summary>
public record struct Ability
{
    [Serialized]
    public SceneObject? AbilityPrefab;

    /// <summary>A character that decides for itself wants to use it only on targets closer than this.</summary>
    [Serialized]
    public float AbilityRange;

    /// <summary>Seconds after its end, before the user's own multiplier.</summary>
    [Serialized]
    public float AbilityCooldown;

    [Serialized]
    public float AbilityDamage;

    /// <summary>The body slot that runs it.</summary>
    [Serialized]
    public GenericKey BodyType;
}
