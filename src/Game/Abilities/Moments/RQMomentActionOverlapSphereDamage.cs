namespace Game;

/// <summary>Hits, disables and knocks back every suitable main around the owner, which is never hit.</summary>
public sealed class RQMomentActionOverlapSphereDamage : OrdynMomentActionOverlapSphereEventState
{
    /// <summary>The target's pivot whose rigid body is pushed; its root when unset.</summary>
    [Serialized]
    private TransformCVK? _forceTargetPoint;

    [Serialized]
    private SceneObject? _disablePrefab;

    /// <summary>Meters per second upward, and outward for each meter of distance.</summary>
    [Serialized]
    private int _forcePower;

    protected override void Affect(IMainBehaviour owner, IMainBehaviour target)
    {
        base.Affect(owner, target);
        target.OfferDisable(_disablePrefab);
        var point = target.Pivot(_forceTargetPoint);
        point
            .GetComponent<Rigidbody>()
            ?.KnockBack((point.Position - owner.MovementTransform.Position) with { Y = 1 } * _forcePower);
    }
}
