namespace Engine;

/// <summary>An arm or a leg: two bones and the hand or foot at their end.</summary>
public record struct Limb
{
    private const float MinBoneLength = 1e-4f;

    [Serialized]
    public Transform Upper;

    [Serialized]
    public Transform Lower;

    [Serialized]
    public Transform End;

    public Limb(Transform upper, Transform lower, Transform end) => (Upper, Lower, End) = (upper, lower, end);

    /// <summary>Brings the end as close to the target as the bones allow; the end keeps its world rotation.</summary>
    /// <param name="bendDirection">Where the middle joint goes when the limb is straight.</param>
    internal readonly void Reach(Vector3 target, Vector3 bendDirection)
    {
        var (root, middle, end, endRotation) = (Upper.Position, Lower.Position, End.Position, End.Rotation);
        var (upper, lower) = (Vector3.Distance(root, middle), Vector3.Distance(middle, end));
        var direction = MathUtil.Normalized(target - root);
        if (direction == Vector3.Zero || Math.Min(upper, lower) < MinBoneLength || MathUtil.Near(target, end))
            return;
        var distance = Math.Clamp(
            Vector3.Distance(root, target),
            Math.Abs(upper - lower) + MinBoneLength,
            upper + lower
        );
        var axis = MathUtil.Normalized(end - root);
        var bend = Perpendicular(middle - root + bendDirection * (0.02f * upper), axis);
        // A straight limb along the bend direction, such as an arm that points ahead, bends downward.
        if (MathUtil.Near(bend, Vector3.Zero))
            bend = Perpendicular(-Vector3.UnitY, axis);
        bend = MathUtil.Normalized(Vector3.Transform(bend, MathUtil.FromTo(axis, direction)));
        var along = (upper * upper - lower * lower + distance * distance) / (2 * distance);
        var joint = direction * along + bend * MathF.Sqrt(Math.Max(0, upper * upper - along * along));
        Upper.Rotation = MathUtil.FromTo(middle - root, joint) * Upper.Rotation;
        Lower.Rotation =
            MathUtil.FromTo(End.Position - Lower.Position, root + direction * distance - Lower.Position)
            * Lower.Rotation;
        End.Rotation = endRotation;
    }

    private static Vector3 Perpendicular(Vector3 value, Vector3 axis) => value - axis * Vector3.Dot(value, axis);
}
