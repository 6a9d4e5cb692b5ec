namespace Vantor;

/// <summary>Rotation, ballistics, range and random helpers. Angles are in degrees unless noted.</summary>
public static class VMath
{
    private const int MaxSamples = 10_000;

    /// <summary>
    /// Returns the forward direction after one frame of rotating by a fraction of the remaining angle, which eases out
    /// near the target.
    /// </summary>
    public static Vector3 RotateTowards(
        Quaternion currentRotation,
        Vector3 targetDirection,
        Vector3 characterUp,
        Vector3 characterForward,
        float rotateRate,
        bool isPlanar = true
    )
    {
        if (isPlanar)
            targetDirection = ProjectOnPlane(targetDirection, characterUp);
        if (targetDirection.IsZero())
            return Vector3.Zero;
        var goal = MathUtil.LookRotation(targetDirection, characterUp);
        var fraction = Math.Clamp(rotateRate * MathUtil.Deg2Rad * Time.Delta, 0, 1);
        return Vector3.Transform(Vector3.UnitZ, Quaternion.Slerp(currentRotation, goal, fraction));
    }

    public static Matrix4x4 CreateDirectionTransformer(Vector3 worldDirection) =>
        Matrix4x4.CreateFromQuaternion(MathUtil.LookRotation(worldDirection));

    public static Quaternion QuaternionDifference(Quaternion from, Quaternion to) => from * Quaternion.Inverse(to);

    /// <summary>A zero rotation around the normal, so always the identity.</summary>
    public static Quaternion PlaneRotation(Vector3 normal) => MathUtil.AngleAxis(0, normal);

    /// <summary>
    /// Returns both roots, the one using the positive square root first. Returns the vertex twice if there are no real
    /// roots.
    /// </summary>
    public static Vector2 Quadratic(float a, float b, float c)
    {
        var discriminant = b * b + a * -4 * c;
        if (float.IsNaN(discriminant))
            return new Vector2(float.NaN);
        var root = discriminant > 0 ? MathF.Sqrt(discriminant) : 0;
        return new Vector2(root - b, -b - root) / (2 * a);
    }

    public static float QuadriaticPlus(float a, float b, float c) => (-b + MathF.Sqrt(b * b - 4 * a * c)) / (2 * a);

    public static float QuadriaticNeg(float a, float b, float c) => (-b - MathF.Sqrt(b * b - 4 * a * c)) / (2 * a);

    public static bool IsCachedTimePassedThreshold(float cachedStartTime, float currentTime, float waitTime) =>
        waitTime <= currentTime - cachedStartTime;

    /// <summary>Returns the point to aim at so that a straight projectile intercepts a moving target.</summary>
    public static Vector3 CalculateMovingTargetProjectileAimPosition(
        Vector3 projStartPos,
        Vector3 targetVelocity,
        Vector3 targetExactPos,
        float launchSpeed
    )
    {
        var distance = Vector3.Distance(targetExactPos, projStartPos);
        var time = distance / launchSpeed;
        var predicted = targetExactPos + targetVelocity * time;
        var correction = time * (Vector3.Distance(predicted, projStartPos) - distance) / distance;
        return targetVelocity * time + (targetExactPos + targetVelocity * correction);
    }

    /// <summary>
    /// Returns a point 5 units along the launch direction with which a ballistic projectile intercepts a moving target.
    /// </summary>
    public static Vector3 CalculateMovingTargetProjectileAimPosition(
        Vector3 projStartPos,
        Vector3 targetVelocity,
        Vector3 targetExactPos,
        float launchSpeed,
        float gravity
    )
    {
        CalculateTrajectory(projStartPos, targetExactPos, launchSpeed, gravity, out var angle);
        var horizontalSpeed = MathF.Cos(angle * MathUtil.Deg2Rad) * launchSpeed;
        if (horizontalSpeed == 0 || float.IsNaN(horizontalSpeed))
            horizontalSpeed = 1;
        var aim = CalculateMovingTargetProjectileAimPosition(
            projStartPos,
            targetVelocity,
            targetExactPos,
            horizontalSpeed
        );
        CalculateTrajectory(projStartPos, aim, launchSpeed, gravity, out angle);
        var direction = projStartPos.DirectionTo(aim).WithY(0);
        return projStartPos + Vector3.Transform(direction, MathUtil.Euler(-angle, 0, 0)) * 5;
    }

    /// <summary>
    /// Computes the low-arc launch angle that reaches the end point (negative is up). Returns false, with an angle of
    /// -45, if it is out of range.
    /// </summary>
    public static bool CalculateTrajectory(
        Vector3 start,
        Vector3 end,
        float muzzleVelocity,
        float gravity,
        out float angle
    )
    {
        var offset = end - start;
        var horizontalSquared = offset.X * offset.X + offset.Z * offset.Z;
        var speedSquared = muzzleVelocity * muzzleVelocity;
        var discriminant =
            speedSquared * speedSquared + (speedSquared * (2 * offset.Y) - horizontalSquared * gravity) * gravity;
        if (discriminant < 0)
        {
            angle = -45;
            return false;
        }
        angle =
            MathF.Atan2(MathF.Sqrt(horizontalSquared) * -gravity, speedSquared + MathF.Sqrt(discriminant))
            * -MathUtil.Rad2Deg;
        return true;
    }

    /// <summary>
    /// Samples a ballistic path every <paramref name="timeResolution"/> seconds. The gravity argument only determines
    /// the flight time; 0 uses the world's gravity.
    /// </summary>
    public static Vector3[] GetBallisticPath(
        Vector3 startPos,
        Vector3 forward,
        float velocity,
        float timeResolution,
        float gravity = 0,
        float maxTime = float.PositiveInfinity
    )
    {
        var angle = MathUtil.Angle(forward, Vector3.UnitY) * MathUtil.Deg2Rad;
        var flight = GetTimeOfFlight(velocity, angle, 0, gravity == 0 ? Physics.Gravity.Y : gravity);
        var samples = MathF.Ceiling(Math.Min(flight, maxTime) / timeResolution);
        var path = new Vector3[samples > 0 ? (int)Math.Min(samples, MaxSamples) : 0];
        var speed = forward * velocity;
        for (var i = 0; i < path.Length; i++)
        {
            path[i] = startPos;
            startPos += speed * timeResolution;
            speed += Physics.Gravity * timeResolution;
        }
        return path;
    }

    /// <summary>Returns the first point that a ballistic projectile hits, or zero if it hits nothing.</summary>
    public static Vector3 GetHitPosition(Vector3 startPos, Vector3 forward, float velocity)
    {
        var path = GetBallisticPath(startPos, forward, velocity, 0.35f);
        for (var i = 1; i < path.Length; i++)
        {
            var segment = path[i] - path[i - 1];
            if (Physics.Raycast(path[i - 1], segment, out var hit, segment.Length()))
                return hit.Point;
        }
        return Vector3.Zero;
    }

    /// <summary>The angle is in radians.</summary>
    public static float GetTimeOfFlight(float vel, float angle, float height, float gravity) =>
        -2 * vel * MathF.Sin(angle) / gravity;

    public static float CalculateMaxTrajectoryRange(float muzzleVelocity, float gravity) =>
        muzzleVelocity * muzzleVelocity / -gravity;

    /// <summary>Returns a random point within the world-space bounds. The transform is ignored.</summary>
    public static Vector3 RandomVector3(Bounds bounds, Transform? referencedTransform = null) =>
        bounds.GetRandomPointInBounds();

    /// <summary>Each range holds a minimum and a maximum, in the transform's local space if one is given.</summary>
    public static Vector3 RandomVector3(
        Vector2 xRange,
        Vector2 yRange,
        Vector2 zRange,
        Transform? referencedTransform = null
    )
    {
        var point = new Vector3(xRange.GetRandomFloat(), yRange.GetRandomFloat(), zRange.GetRandomFloat());
        return Alive(referencedTransform) ? referencedTransform.TransformPoint(point) : point;
    }

    public static bool RandomBool() => Rng.Range(0, 2) == 1;

    /// <summary>Unclamped inverse lerp. Returns 1 if both bounds are 0.</summary>
    public static float GetPercentage(float min, float max, float value) =>
        min == 0 && max == 0 ? 1 : (value - min) / (max - min);

    public static float MapTo(float startMin, float startMax, float targetMin, float targetMax, float value) =>
        value.Map(startMin, startMax, targetMin, targetMax);

    /// <summary>The sum of the integers from 1 to <paramref name="amount"/>.</summary>
    public static int Sigma(int amount) => amount * (amount + 1) / 2;

    public static float ClampMin(float target, float minimum) => target < minimum ? minimum : target;

    public static int ClampMin(int target, int minimum) => target < minimum ? minimum : target;

    public static float ClampMax(float target, float maximum) => target > maximum ? maximum : target;

    public static int ClampMax(int target, int maximum) => target > maximum ? maximum : target;

    private static Vector3 ProjectOnPlane(Vector3 value, Vector3 normal)
    {
        var square = normal.LengthSquared();
        return square < 1e-12f ? value : value - normal * (Vector3.Dot(value, normal) / square);
    }
}
