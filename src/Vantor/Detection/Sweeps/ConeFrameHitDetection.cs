/*
 * Narrows the sphere query to a cone whose length is the inherited Radius. Only a collider's
 * transform position is tested, so one that reaches into the cone from a position outside it is
 * dropped.
 */
namespace Vantor;

/// <summary>Finds the colliders whose transforms lie in a cone along the pose's forward axis.</summary>
public sealed class ConeFrameHitDetection : SphereFrameHitDetection
{
    /// <summary>Degrees from the axis.</summary>
    [Serialized]
    public AssetRelationVariableField<floatCVK, float> Angle = new();

    /// <summary>
    /// Both limits are exclusive. A maxAngle of 30 spans 60 degrees in total.
    /// </summary>
    public static bool IsPointInsideCone(
        Vector3 point,
        Vector3 coneOrigin,
        Vector3 coneDirection,
        float maxAngle,
        float maxDistance
    ) =>
        Vector3.Distance(coneOrigin, point) < maxDistance
        && MathUtil.Angle(coneDirection, point - coneOrigin) < maxAngle;

    public override void UpdateParameters(IVariableBlackboard? bb, IRelationObject? relationObject)
    {
        base.UpdateParameters(bb, relationObject);
        Angle.Get(bb, relationObject);
    }

    protected override int Overlap(DetectionTransform pose, Span<Collider> results)
    {
        var (axis, kept) = (Vector3.Transform(Vector3.UnitZ, pose.rotation), 0);
        // Filters the buffer in place: kept never overtakes the read position, so no unread
        // collider is overwritten.
        foreach (var collider in results[..base.Overlap(pose, results)])
            if (IsPointInsideCone(collider.Transform.Position, pose.position, axis, Angle.Value, Radius.Value))
                results[kept++] = collider;
        return kept;
    }
}
