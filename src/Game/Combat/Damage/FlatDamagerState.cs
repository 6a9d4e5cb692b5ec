namespace Game;

/// <summary>Takes a fixed amount from mains that it meets while it is entered.</summary>
public abstract class FlatDamagerState : MonoStateComponent
{
    [Serialized]
    private GenericKey _damagedAttributeKey;

    /// <summary>A main needs one of these tags to be hurt.</summary>
    [Serialized]
    private List<GenericKey> _damageApplicableMainTags = [];

    [Serialized]
    private float _damage;

    private protected FlatDamage Damage => new(_damageApplicableMainTags, _damagedAttributeKey, _damage);
}
