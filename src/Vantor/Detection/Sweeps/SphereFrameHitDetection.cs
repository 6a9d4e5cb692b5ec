/*
 * Sweeps a ball of the resolved Radius; the pose's rotation has no effect on this query. The cone
 * detection builds on it and filters its results further.
 */
namespace Vantor;

public class SphereFrameHitDetection : BaseFrameHitDetection
{
    [Serialized]
    public AssetRelationVariableField<floatCVK, float> Radius = new();

    public override void UpdateParameters(IVariableBlackboard? bb, IRelationObject? relationObject)
    {
        base.UpdateParameters(bb, relationObject);
        Radius.Get(bb, relationObject);
    }

    protected override int Overlap(DetectionTransform pose, Span<Collider> results) =>
        Physics.OverlapSphere(pose.position, Radius.Value, results, LayerMask.Value);
}
