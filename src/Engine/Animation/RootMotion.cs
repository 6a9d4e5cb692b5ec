namespace Engine;

/// <summary>The root's translation and rotation in its local space; the rotation is in Euler degrees.</summary>
internal readonly record struct RootMotion(Vector3 Way, Vector3 Turn)
{
    public static RootMotion operator +(RootMotion a, RootMotion b) => new(a.Way + b.Way, a.Turn + b.Turn);

    public static RootMotion operator -(RootMotion a, RootMotion b) => new(a.Way - b.Way, a.Turn - b.Turn);

    public static RootMotion operator *(RootMotion motion, float factor) =>
        new(motion.Way * factor, motion.Turn * factor);
}
