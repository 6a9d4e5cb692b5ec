namespace Engine;

/// <summary>The root's translation and rotation in its local space; the rotation is in Euler degrees.</summary>
internal readonly record struct RootMotion(Vector3 Translation, Vector3 Rotation)
{
    public static RootMotion operator +(RootMotion a, RootMotion b) =>
        new(a.Translation + b.Translation, a.Rotation + b.Rotation);

    public static RootMotion operator -(RootMotion a, RootMotion b) =>
        new(a.Translation - b.Translation, a.Rotation - b.Rotation);

    public static RootMotion operator *(RootMotion motion, float factor) =>
        new(motion.Translation * factor, motion.Rotation * factor);
}
