namespace Drevno;

/// <summary>Places objects on upright rings around its object.</summary>
public sealed class SphereObjectPlacer : ObjectPlacer
{
    private const float MergeDistance = 0.1f;

    /// <summary>Both the number of rings and the points on each.</summary>
    [Serialized]
    public int SliceCount = 5;

    [Serialized]
    public float Radius = 5;

    /// <summary>The arc that each ring covers, in degrees.</summary>
    [Serialized]
    public float HorizontalDegree = 360;

    /// <summary>The angle about the up axis that the rings are spread over; 0 for a single ring.</summary>
    [Serialized]
    public float DepthDegree = 360;

    /// <summary>Degrees added to both angles.</summary>
    [Serialized]
    public float Offset;

    /// <summary>The local scale of each placed object.</summary>
    [Serialized]
    public Vector3 Scale = Vector3.One;

    public List<Vector3> ConstructLocalPositions()
    {
        if (SliceCount <= 1)
        {
            SliceCount = 2;
            Log.Info("Slice count must be bigger than 1", this);
        }
        var positions = new List<Vector3>();
        for (var ring = 0; ring < (DepthDegree == 0 ? 1 : SliceCount); ring++)
        {
            var points = PlaceSpherical(
                HorizontalDegree / SliceCount,
                SliceCount,
                ring * DepthDegree / SliceCount + Offset,
                Radius,
                Offset
            );
            points.RemoveAll(point => positions.Exists(earlier => Vector3.Distance(earlier, point) < MergeDistance));
            positions.AddRange(points);
        }
        return positions;
    }

    /// <summary>One ring, rotated about the up axis; all angles are in degrees.</summary>
    public List<Vector3> PlaceSpherical(float increment, int sliceCount, float rotation, float radius, float offset)
    {
        var ringRotation = MathUtil.Euler(0, rotation, 0);
        return
        [
            .. Enumerable
                .Range(0, increment == 0 ? 0 : sliceCount)
                .Select(slice => slice * increment + offset)
                .Select(angle => angle >= 360 ? angle - 360 : angle)
                .Distinct()
                .Select(angle => Vector3.Transform(Vector3.UnitX * radius, ringRotation * MathUtil.Euler(0, 0, angle))),
        ];
    }

    public override void InstantiateObjects()
    {
        base.InstantiateObjects();
        Transform.ForEachChild(child => child.LocalScale = Scale);
    }

    /// <summary>Rotates the objects to point away from the center.</summary>
    public override void SetRotations() =>
        Transform.ForEachChild(child => child.Rotation = MathUtil.FromTo(Vector3.UnitY, child.LocalPosition));

    protected override IReadOnlyList<Vector3> CreatePositions() => ConstructLocalPositions();
}
