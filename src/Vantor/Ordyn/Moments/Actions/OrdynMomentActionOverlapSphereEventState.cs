namespace Vantor;

/// <summary>Raises an interaction event for every suitable main around the owner.</summary>
public class OrdynMomentActionOverlapSphereEventState : MomentOverlapState
{
    [Serialized]
    private float _overlapRadius;

    protected override int Overlap(IMainBehaviour owner, Span<Collider> colliders, LayerMask layers) =>
        Physics.OverlapSphere(owner.MovementTransform.Position, _overlapRadius, colliders, layers);
}
