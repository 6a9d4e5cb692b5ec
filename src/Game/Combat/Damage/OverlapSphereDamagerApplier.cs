namespace Game;

/// <summary>Damages the owner of each nearby collider every physics step. It needs no main of its own.</summary>
public sealed class OverlapSphereDamagerApplier : DirezizGameModeBehaviour
{
    [Serialized]
    private GenericKey _damagedAttributeKey;

    /// <summary>A main needs one of these tags to take damage.</summary>
    [Serialized]
    private List<GenericKey> _damageApplicableMainTags = [];

    [Serialized, NotNegative]
    private float _damage;

    [Serialized]
    private float _radius;

    [Serialized]
    private LayerMask _layerMask;

    private readonly Action _damageAll;

    public OverlapSphereDamagerApplier() => _damageAll = DamageAll;

    protected override void OnStart()
    {
        base.OnStart();
        StaticUpdater.onFixedUpdate += _damageAll;
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        StaticUpdater.onFixedUpdate -= _damageAll;
    }

    private void DamageAll() =>
        new FlatDamage(_damageApplicableMainTags, _damagedAttributeKey, _damage).DealAround(
            Transform.Position,
            _radius,
            _layerMask
        );
}
