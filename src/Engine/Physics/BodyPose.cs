namespace Engine;

/// <summary>A body's world position and rotation.</summary>
internal readonly record struct BodyPose(Vector3 Position, Quaternion Rotation)
{
    public static BodyPose Of(Transform transform) => new(transform.Position, transform.Rotation);

    public static BodyPose Between(in BodyPose from, in BodyPose to, float fraction) =>
        new(Vector3.Lerp(from.Position, to.Position, fraction), Quaternion.Slerp(from.Rotation, to.Rotation, fraction));

    /// <summary>Transforms a local offset to world space.</summary>
    public Vector3 PointAt(Vector3 offset) => Position + Vector3.Transform(offset, Rotation);
}
