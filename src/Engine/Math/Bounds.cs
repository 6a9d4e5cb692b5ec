namespace Engine;

/// <summary>An axis-aligned bounding box.</summary>
public readonly record struct Bounds(Vector3 Center, Vector3 Size)
{
    public Vector3 Extents => Size / 2;

    public Vector3 Min => Center - Size / 2;

    public Vector3 Max => Center + Size / 2;

    public static Bounds FromMinMax(Vector3 min, Vector3 max) => new((min + max) / 2, max - min);

    public bool Contains(Vector3 point) => Vector3.Clamp(point, Min, Max) == point;

    public bool Intersects(Bounds other)
    {
        var distance = Vector3.Abs(Center - other.Center) * 2;
        var extent = Size + other.Size;
        return distance.X <= extent.X && distance.Y <= extent.Y && distance.Z <= extent.Z;
    }

    /// <summary>The world-space bounds of this box after applying a transform.</summary>
    public Bounds Transformed(Transform transform)
    {
        var extent = Reach(Extents * transform.LossyScale, transform.Rotation);
        return new Bounds(transform.TransformPoint(Center), extent * 2);
    }

    /// <summary>The axis-aligned extents of a rotated box with the given half size.</summary>
    public static Vector3 Reach(Vector3 half, Quaternion rotation) =>
        Vector3.Abs(Vector3.Transform(new Vector3(half.X, 0, 0), rotation))
        + Vector3.Abs(Vector3.Transform(new Vector3(0, half.Y, 0), rotation))
        + Vector3.Abs(Vector3.Transform(new Vector3(0, 0, half.Z), rotation));
}
