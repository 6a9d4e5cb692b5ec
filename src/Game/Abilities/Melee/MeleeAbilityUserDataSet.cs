namespace Game;

/// <summary>Per-user values of a melee ability. The shipped abilities read the user's <see cref="Ability"/> entry instead.</summary>
public abstract class MeleeAbilityUserDataSet : MBDataSet
{
    [Serialized]
    public float AbilityRange;

    [Serialized]
    public float AbilityCooldown;

    [Serialized, NotNegative]
    public float AbilityDamage;
}

public sealed class StabAbilityUserDataSet : MeleeAbilityUserDataSet;

public sealed class PunchAbilityUserDataSet : MeleeAbilityUserDataSet;
