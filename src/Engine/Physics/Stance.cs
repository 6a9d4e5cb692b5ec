namespace Engine;

/// <summary>Where a body stands in the world, and how it is turned.</summary>
internal readonly record struct Stance(Vector3 Position, Quaternion Rotation)
{
    public static Stance Of(Transform transform) => new(transform.Position, transform.Rotation);

    public static Stance Between(in Stance from, in Stance to, float share) =>
        new(Vector3.Lerp(from.Position, to.Position, share), Quaternion.Slerp(from.Rotation, to.Rotation, share));

    /// <summary>A point that is given from here.</summary>
    public Vector3 PointAt(Vector3 offset) => Position + Vector3.Transform(offset, Rotation);
}
