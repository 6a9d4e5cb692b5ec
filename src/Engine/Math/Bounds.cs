namespace Engine;

/// <summary>A box along the axes.</summary>
public readonly record struct Bounds(Vector3 Center, Vector3 Size)
{
    public Vector3 Extents => Size / 2;

    public Vector3 Min => Center - Size / 2;

    public Vector3 Max => Center + Size / 2;

    public static Bounds FromMinMax(Vector3 min, Vector3 max) => new((min + max) / 2, max - min);

    public bool Contains(Vector3 point) => Vector3.Clamp(point, Min, Max) == point;

    public Vector3 ClosestPoint(Vector3 point) => Vector3.Clamp(point, Min, Max);

    public bool Intersects(Bounds other)
    {
        var distance = Vector3.Abs(Center - other.Center) * 2;
        var reach = Size + other.Size;
        return distance.X <= reach.X && distance.Y <= reach.Y && distance.Z <= reach.Z;
    }

    /// <summary>The box along the world's axes that holds this one, placed by a transform.</summary>
    public Bounds Transformed(Transform by)
    {
        var reach = Reach(Extents * by.LossyScale, by.Rotation);
        return new Bounds(by.TransformPoint(Center), reach * 2);
    }

    /// <summary>Half the extent along the axes of a turned box, from half its size.</summary>
    public static Vector3 Reach(Vector3 half, Quaternion rotation) =>
        Vector3.Abs(Vector3.Transform(new Vector3(half.X, 0, 0), rotation))
        + Vector3.Abs(Vector3.Transform(new Vector3(0, half.Y, 0), rotation))
        + Vector3.Abs(Vector3.Transform(new Vector3(0, 0, half.Z), rotation));
}
