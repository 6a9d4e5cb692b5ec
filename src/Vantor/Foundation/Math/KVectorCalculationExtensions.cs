namespace Vantor;

/// <summary>
/// Distances, directions and angles. A component argument means its transform's position, or for a rigidbody, its
/// physics position.
/// </summary>
public static class KVectorCalculationExtensions
{
    /// <summary>Degrees by which a clamped rotation stops short of its limit.</summary>
    private const float Margin = 0.01f;

    public static Vector3 Pos(this Component component) => component.Transform.Position;

    public static Quaternion Rot(this Component component) => component.Transform.Rotation;

    public static float DistanceTo(this Vector3 from, Vector3 to) => Vector3.Distance(from, to);

    public static float DistanceTo(this Vector3 from, Component to) => from.DistanceTo(PositionOf(to));

    public static float DistanceTo(this Component from, Vector3 to) => PositionOf(from).DistanceTo(to);

    public static float DistanceTo(this Component from, Component to) => PositionOf(from).DistanceTo(PositionOf(to));

    public static float DistanceTo(this Vector2 from, Vector2 to) => Vector2.Distance(from, to);

    /// <summary>Returns a unit vector, or zero if the positions are nearly equal.</summary>
    public static Vector3 DirectionTo(this Vector3 from, Vector3 to) => MathUtil.Normalized(to - from);

    public static Vector3 DirectionTo(this Vector3 from, Component to) => from.DirectionTo(PositionOf(to));

    public static Vector3 DirectionTo(this Component from, Vector3 to) => PositionOf(from).DirectionTo(to);

    public static Vector3 DirectionTo(this Component from, Component to) =>
        PositionOf(from).DirectionTo(PositionOf(to));

    public static Vector3 DirectionTo(this IActor from, IActor to) =>
        from.MovementTransform.Position.DirectionTo(to.MovementTransform.Position);

    public static Vector2 DirectionTo(this Vector2 from, Vector2 to) => MathUtil.Normalized(to - from);

    /// <summary>The absolute distance along each axis.</summary>
    public static Vector3 VectorDistanceTo(this Vector3 from, Vector3 to) => Vector3.Abs(to - from);

    public static Vector3 VectorDistanceTo(this Vector3 from, Component to) => from.VectorDistanceTo(PositionOf(to));

    public static Vector3 VectorDistanceTo(this Component from, Vector3 to) => PositionOf(from).VectorDistanceTo(to);

    public static Vector3 VectorDistanceTo(this Component from, Component to) =>
        PositionOf(from).VectorDistanceTo(PositionOf(to));

    /// <summary>The displacement from one position to the other.</summary>
    public static Vector3 VelocityTo(this Vector3 from, Vector3 to) => to - from;

    public static Vector3 VelocityTo(this Vector3 from, Transform to) => from.VelocityTo(to.Position);

    public static Vector3 VelocityTo(this Transform from, Vector3 to) => from.Position.VelocityTo(to);

    public static Vector3 VectorTo(this Vector3 from, Vector3 to) => to - from;

    public static Vector3 Absolute(this Vector3 vector) => Vector3.Abs(vector);

    public static float Dot(this Vector3 lhs, Vector3 rhs) => Vector3.Dot(lhs, rhs);

    public static Vector3 Rotate(this Vector3 vector, Vector3 normal, float angle) =>
        Vector3.Transform(vector, MathUtil.AngleAxis(angle, normal));

    public static Vector3 RotateToNewNormal(this Vector3 vector, Vector3 currentNormal, Vector3 targetNormal) =>
        Vector3.Transform(vector, MathUtil.FromTo(currentNormal, targetNormal));

    /// <summary>Returns an angle from 0 to 2π; 0 for equal directions.</summary>
    public static float ClockwiseRadians2D(this Vector2 from, Vector2 to) =>
        MathF.Atan2(-(from.Y * to.X - from.X * to.Y), -Vector2.Dot(from, to)) + MathF.PI;

    public static float CounterClockwiseRadians2D(this Vector2 from, Vector2 to) =>
        MathF.Atan2(-(from.X * to.Y - from.Y * to.X), -Vector2.Dot(from, to)) + MathF.PI;

    /// <summary>Clockwise as seen from the side the normal points to.</summary>
    public static float ClockwiseRadians3D(this Vector3 from, Vector3 to, Vector3 normal)
    {
        var (a, b) = Flattened(from, to, normal);
        return a.ClockwiseRadians2D(b);
    }

    public static float CounterClockwiseRadians3D(this Vector3 from, Vector3 to, Vector3 normal)
    {
        var (a, b) = Flattened(from, to, normal);
        return a.CounterClockwiseRadians2D(b);
    }

    /// <summary>
    /// Clamps a rotation (degrees, clockwise positive) so that the direction stays in the arc running clockwise from
    /// start to end. A direction outside the arc is rotated back toward it.
    /// </summary>
    public static float GetClampedRotationAngle(
        Vector3 current,
        float desiredRotationAngle,
        Vector3 clockwiseStartDirection,
        Vector3 clockwiseEndDirection,
        Vector3 axis
    )
    {
        if (desiredRotationAngle == 0)
            return 0;
        if (desiredRotationAngle > 0)
        {
            var currentAngle = clockwiseStartDirection.ClockwiseRadians3D(current, axis) * MathUtil.Rad2Deg;
            var range = clockwiseStartDirection.ClockwiseRadians3D(clockwiseEndDirection, axis) * MathUtil.Rad2Deg;
            return ClampAngle(desiredRotationAngle, currentAngle, range);
        }
        var currentAngleBack = clockwiseEndDirection.CounterClockwiseRadians3D(current, axis) * MathUtil.Rad2Deg;
        var rangeBack =
            clockwiseEndDirection.CounterClockwiseRadians3D(clockwiseStartDirection, axis) * MathUtil.Rad2Deg;
        return -ClampAngle(-desiredRotationAngle, currentAngleBack, rangeBack);
    }

    public static Vector3 RotateClamped(
        this Vector3 currentDirection,
        float angle,
        Vector3 clockwiseStartDirection,
        Vector3 clockwiseEndDirection,
        Vector3 normal
    )
    {
        var limited = GetClampedRotationAngle(
            currentDirection,
            angle,
            clockwiseStartDirection,
            clockwiseEndDirection,
            normal
        );
        return limited == 0 ? currentDirection : currentDirection.Rotate(normal, limited);
    }

    private static float ClampAngle(float rotation, float currentAngle, float range)
    {
        var remaining = range - currentAngle;
        if (rotation > remaining || range < currentAngle + rotation)
            return remaining == 0 ? 0 : remaining - Margin;
        return rotation;
    }

    private static (Vector2 From, Vector2 To) Flattened(Vector3 from, Vector3 to, Vector3 normal)
    {
        var up = Vector3.Cross(from, to);
        if (Vector3.Dot(normal, up) < 0)
            up = -up;
        var rotation = MathUtil.FromTo(up, Vector3.UnitY);
        return (Vector3.Transform(from, rotation).ToVector2ByXZ(), Vector3.Transform(to, rotation).ToVector2ByXZ());
    }

    private static Vector3 PositionOf(Component component) =>
        component is Rigidbody body ? body.Position : component.Transform.Position;
}
