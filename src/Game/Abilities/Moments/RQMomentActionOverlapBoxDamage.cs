namespace Game;

/// <summary>Disables, hits and knocks back every suitable main inside a box.</summary>
public sealed class RQMomentActionOverlapBoxDamage : MomentOverlapState
{
    [Serialized]
    private bool _dontHurtUser;

    [Serialized]
    private SceneObject? _disablePrefab;

    /// <summary>Meters per second, upward and at most as much away from the owner.</summary>
    [Serialized]
    private int _forcePower;

    /// <summary>Only defines the volume, and may be disabled.</summary>
    [Serialized]
    private BoxCollider _damageCollider;

    protected override bool SparesOwner => _dontHurtUser;

    protected override int Overlap(IMainBehaviour owner, Span<Collider> colliders, LayerMask layers)
    {
        var box = _damageCollider.Transform;
        var halfExtents = Vector3.Abs(_damageCollider.Size * box.LossyScale) / 2;
        return Physics.OverlapBox(
            box.TransformPoint(_damageCollider.Center),
            halfExtents,
            box.Rotation,
            colliders,
            layers
        );
    }

    protected override void Affect(IMainBehaviour owner, IMainBehaviour target)
    {
        target.OfferDisable(_disablePrefab);
        base.Affect(owner, target);
        var direction = MathUtil.Normalized(
            target.MovementTransform.Position - owner.MovementTransform.Position with { Y = 1 }
        );
        target.KnockBack(direction with { Y = 1 } * _forcePower);
        VDebug.Log("ForceApplied", this);
    }
}
