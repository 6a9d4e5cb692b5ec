/*
 * Provides vector helpers for choosing components, measuring, randomising and aiming. Set gives
 * V3AxisCombination its meaning, and both the distance methods and CreateRandomVector build on it.
 * For aiming, CalculateSignedAngleTowards finds the angle and CalculateAngularVectorToward lays it
 * along the up axis; both resolve optional axes through AxisOr.
 */
namespace Drevno;

public enum MinMaxValueType
{
    Min,
    Max,
}

public enum V3AxisCombination
{
    XY,
    XZ,
    YZ,
    XYZ,
}

public static class Vector3Extensions
{
    /// <inheritdoc cref="Vector2Extensions.TowardsTarget"/>
    public static Vector3 TowardsTarget(this Vector3 v, Vector3 target, float maxDistance) =>
        v + MathUtil.Normalized(target - v) * maxDistance;

    /// <summary>
    /// Reduces X and Y first, then that result and Z. Signs count: the maximum of (-9, 2, 1) is 2.
    /// </summary>
    public static float GetMinOrMaxValue(MinMaxValueType kind, Vector3 v) =>
        new Vector2(v.ToVector2().GetMinOrMaxValue(kind), v.Z).GetMinOrMaxValue(kind);

    public static Vector2 ToVector2(this Vector3 v) => new(v.X, v.Y);

    /// <summary>
    /// Only null keeps the old component; 0 is a value like any other.
    /// </summary>
    public static Vector3 WithValues(this Vector3 v, float? x = null, float? y = null, float? z = null) =>
        new(x ?? v.X, y ?? v.Y, z ?? v.Z);

    /// <summary>Returns the vector with the named components replaced.</summary>
    public static Vector3 Set(this Vector3 v, Vector3 newValue, V3AxisCombination axes) =>
        axes switch
        {
            V3AxisCombination.XY => newValue with { Z = v.Z },
            V3AxisCombination.XZ => newValue with { Y = v.Y },
            V3AxisCombination.YZ => newValue with { X = v.X },
            V3AxisCombination.XYZ => newValue,
            _ => v,
        };

    public static float ToDistance(this Vector3 a, Vector3 b, V3AxisCombination axes) =>
        MathF.Sqrt(a.ToDistanceSqr(b, axes));

    /// <summary>
    /// Set gives a copy of a with b's named components, so only those contribute. From (0, 0, 0) to
    /// (3, 4, 12), XY gives 25. An undefined value would make Set return a itself and the distance
    /// 0, so the full distance is used instead.
    /// </summary>
    public static float ToDistanceSqr(this Vector3 a, Vector3 b, V3AxisCombination axes) =>
        Vector3.DistanceSquared(a, Enum.IsDefined(axes) ? a.Set(b, axes) : b);

    /// <summary>Multiplies components by random factors. A flag selects its components whenever it is given, even as false.</summary>
    public static Vector3 WithRandom(
        this Vector3 v,
        float minValue,
        float maxValue,
        bool? xyz = null,
        bool? x = null,
        bool? y = null,
        bool? z = null
    )
    {
        // Each chosen component has its own draw, so the direction can change as well as the
        // length.
        return v * new Vector3(Factor(x), Factor(y), Factor(z));

        float Factor(bool? flag) => (xyz ?? flag) is null ? 1 : Rng.Range(minValue, maxValue);
    }

    /// <summary>Limits the magnitude of each component whose limit is given.</summary>
    public static Vector3 GetClamped(this Vector3 v, float? x = null, float? y = null, float? z = null)
    {
        // A missing limit stays infinite and restricts nothing: (5, -8, 3) with y = 2 gives (5,
        // -2, 3). Limits must not be negative, or the lower bound would exceed the upper one.
        var limit = new Vector3(float.PositiveInfinity).WithValues(x, y, z);
        return Vector3.Clamp(v, -limit, limit);
    }

    public static Vector3 GetSignedPower(this Vector3 v, float power) => v.GetSignedPower(new Vector3(power));

    public static Vector3 GetSignedPower(this Vector3 v, Vector3 power)
    {
        return new Vector3(Raise(v.X, power.X), Raise(v.Y, power.Y), Raise(v.Z, power.Z));

        // The sign is taken off first because a negative base with a fractional power gives NaN.
        // Thus -4 to the power 0.5 gives -2, and -3 squared gives -9.
        static float Raise(float value, float power) => (value < 0 ? -1 : 1) * MathF.Pow(MathF.Abs(value), power);
    }

    public static Vector3 CreateRandomVector(V3AxisCombination axes, float minValue, float maxValue)
    {
        // Serves as a mask with 1 in the named components: XZ gives (1, 0, 1). The others stay 0
        // in the result and use no random number.
        var used = Vector3.Zero.Set(Vector3.One, axes);
        return new Vector3(Draw(used.X), Draw(used.Y), Draw(used.Z));

        float Draw(float isUsed) => isUsed == 0 ? 0 : Rng.Range(minValue, maxValue);
    }

    /// <summary>The line is unbounded.</summary>
    public static Vector3 NearestPointOnLine(Vector3 linePoint, Vector3 lineDirection, Vector3 point)
    {
        // Unit length keeps the projection true to scale. For direction (2, 0, 0) through the
        // origin and point (3, 4, 0), the dot product is 3 and the result (3, 0, 0); unnormalised
        // it would be (12, 0, 0).
        var direction = MathUtil.Normalized(lineDirection);
        return linePoint + direction * Vector3.Dot(point - linePoint, direction);
    }

    /// <summary>Degrees from the transform's forward direction to the desired one.</summary>
    /// <param name="customForward">In local space; defaults to +Z.</param>
    /// <param name="customUp">In world space; defaults to +Y.</param>
    public static float CalculateSignedAngleTowards(
        this Transform transform,
        Vector3 desiredForward,
        Vector3? customForward = null,
        Vector3? customUp = null
    )
    {
        var forward = transform.TransformDirection(AxisOr(customForward, Vector3.UnitZ));
        // Positive when the turn follows the up axis: with forward +Z and up +Y, a desired +X
        // gives 90 and -X gives -90.
        var side = Vector3.Dot(AxisOr(customUp, Vector3.UnitY), Vector3.Cross(forward, desiredForward));
        // A side of 0 counts as positive, so an exactly opposite direction gives 180 and not 0.
        return MathUtil.Angle(forward, desiredForward) * (side < 0 ? -1 : 1);
    }

    /// <summary>The up axis times <see cref="CalculateSignedAngleTowards"/>.</summary>
    public static Vector3 CalculateAngularVectorToward(
        this Transform transform,
        Vector3 desiredForward,
        Vector3? customForward = null,
        Vector3? customUp = null
    ) =>
        AxisOr(customUp, Vector3.UnitY)
        * transform.CalculateSignedAngleTowards(desiredForward, customForward, customUp);

    /// <summary>
    /// A zero vector has no direction and counts as not given. A custom axis is not normalised
    /// here, so an up axis of length 2 doubles the result of CalculateAngularVectorToward.
    /// </summary>
    private static Vector3 AxisOr(Vector3? custom, Vector3 fallback) =>
        custom is { } axis && axis != Vector3.Zero ? axis : fallback;
}
