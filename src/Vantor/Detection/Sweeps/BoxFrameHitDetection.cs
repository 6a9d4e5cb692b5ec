/*
 * Sweeps a box that turns with the sampled pose; the base class does the sampling, filtering and
 * reporting.
 */
namespace Vantor;

public sealed class BoxFrameHitDetection : BaseFrameHitDetection
{
    /// <summary>
    /// Measured from the centre: 1, 2, 3 gives a box of 2 by 4 by 6.
    /// </summary>
    [Serialized]
    public AssetRelationVariableField<Vector3CVK, Vector3> HalfExtents = new();

    public override void UpdateParameters(IVariableBlackboard? bb, IRelationObject? relationObject)
    {
        base.UpdateParameters(bb, relationObject);
        HalfExtents.Get(bb, relationObject);
    }

    protected override int Overlap(DetectionTransform pose, Span<Collider> results) =>
        Physics.OverlapBox(pose.position, HalfExtents.Value, pose.rotation, results, LayerMask.Value);
}
