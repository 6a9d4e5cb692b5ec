namespace Game;

/// <summary>Hurts, in every physics step, each collider's owner near it. It needs no main of its own.</summary>
public sealed class OverlapSphereDamagerApplier : DirezizGameModeBehaviour
{
    [Serialized]
    private GenericKey _damagedAttributeKey;

    /// <summary>A main needs one of these tags to be hurt.</summary>
    [Serialized]
    private List<GenericKey> _damageApplicableMainTags = [];

    [Serialized]
    private float _damage;

    [Serialized]
    private float _radius;

    [Serialized]
    private LayerMask _layerMask;

    private readonly Action _hurt;

    public OverlapSphereDamagerApplier() => _hurt = HurtAll;

    protected override void OnStart()
    {
        base.OnStart();
        StaticUpdater.onFixedUpdate += _hurt;
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        StaticUpdater.onFixedUpdate -= _hurt;
    }

    private void HurtAll() =>
        new FlatDamage(_damageApplicableMainTags, _damagedAttributeKey, _damage).DealAround(
            Transform.Position,
            _radius,
            _layerMask
        );
}
