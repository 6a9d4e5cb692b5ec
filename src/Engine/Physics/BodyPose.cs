namespace Engine;

/// <summary>Where a body stands in the world, and how it is turned.</summary>
internal readonly record struct BodyPose(Vector3 Position, Quaternion Rotation)
{
    public static BodyPose Of(Transform transform) => new(transform.Position, transform.Rotation);

    public static BodyPose Between(in BodyPose from, in BodyPose to, float share) =>
        new(Vector3.Lerp(from.Position, to.Position, share), Quaternion.Slerp(from.Rotation, to.Rotation, share));

    /// <summary>A point that is given from here.</summary>
    public Vector3 PointAt(Vector3 offset) => Position + Vector3.Transform(offset, Rotation);
}
