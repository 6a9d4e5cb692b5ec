namespace Vantor;

/// <summary>The damaging box of a melee weapon.</summary>
public sealed class OrdynWeaponDamagingTransformData : MBDataSet
{
    /// <summary>Half extents along the size collider's axes.</summary>
    [Serialized]
    private Vector3 _damageBoxSize = new(0.3f, 1.4f, 0.3f);

    [Serialized]
    private Transform? _effectParent;

    /// <summary>Its transform places the box.</summary>
    [Serialized]
    private Collider _sizeCollider;

    [Serialized]
    private Transform? _damageStartPoint;

    [Serialized]
    private Transform? _damageEndPoint;

    public Vector3 DamageBoxSize => _damageBoxSize;

    public Transform? EffectParent => _effectParent;

    public Collider SizeCollider => _sizeCollider;

    public Transform? DamageStartPoint => _damageStartPoint;

    public Transform? DamageEndPoint => _damageEndPoint;
}
