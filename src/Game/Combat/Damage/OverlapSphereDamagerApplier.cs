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

    private readonly Action _damaged;

    public OverlapSphereDamagerApplier() => _damaged = DamageAll;

    protected override void OnStart()
    {
        base.OnStart();
        StaticUpdater.onFixedUpdate += _damaged;
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        StaticUpdater.onFixedUpdate -= _damaged;
    }

    private void DamageAll() =>
        new FlatDamage(_damageApplicableMainTags, _damagedAttributeKey, _damage).DealAround(
            Transform.Position,
            _radius,
            _layerMask
        );
}
