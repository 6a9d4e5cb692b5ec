namespace Game;

/// <summary>Base of the states that deal flat damage on contact.</summary>
public abstract class FlatDamagerState : MonoStateComponent
{
    [Serialized]
    private GenericKey _damagedAttributeKey;

    /// <summary>A main needs one of these tags to take damage.</summary>
    [Serialized]
    private List<GenericKey> _damageApplicableMainTags = [];

    [Serialized, NotNegative]
    private float _damage;

    private protected FlatDamage Damage => new(_damageApplicableMainTags, _damagedAttributeKey, _damage);
}
