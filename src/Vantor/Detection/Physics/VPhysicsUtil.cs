namespace Vantor;

/// <summary>Ignored collisions, steering limits and ballistic launch velocities.</summary>
public static class VPhysicsUtil
{
    /// <summary>Replaces the colliders that an owner passes through. The caller keeps the first list between calls.</summary>
    public static void OwnerIgnoreCollision(
        List<Collider> ownerCurrentlyIgnored,
        List<Collider> ownerColliders,
        List<Collider> newIgnoredColliders
    )
    {
        ClearOwnerIgnoreCollision(ownerCurrentlyIgnored, ownerColliders);
        ownerCurrentlyIgnored.AddRange(newIgnoredColliders);
        Ignore(ownerColliders, newIgnoredColliders, true);
    }

    public static void ClearOwnerIgnoreCollision(List<Collider> ownerCurrentlyIgnored, List<Collider> ownerColliders)
    {
        Ignore(ownerColliders, ownerCurrentlyIgnored, false);
        ownerCurrentlyIgnored.Clear();
    }

    /// <summary>Limits the speed. With <paramref name="slowWhenNotFacingTarget"/> it also limits how far the velocity may turn from the facing.</summary>
    public static Vector2 ClampVelocity(
        Vector2 velocity,
        float maxSpeed,
        float slowdownFactor,
        bool slowWhenNotFacingTarget,
        Vector2 forward
    )
    {
        var cap = maxSpeed * slowdownFactor;
        var length = velocity.Length();
        if (!slowWhenNotFacingTarget || forward == Vector2.Zero)
            return length > cap && length > 0 ? velocity * (cap / length) : velocity;
        var direction = MathUtil.Normalized(velocity);
        var dot = Vector2.Dot(forward, direction);
        var speed = Math.Min(length, cap * Math.Clamp(dot + 0.707f, 0.2f, 1));
        var maxTurn = ((1 - slowdownFactor * slowdownFactor) * 180 + 20) * MathUtil.Deg2Rad;
        var (sin, cos) = MathF.SinCos(Math.Min(MathF.Acos(Math.Clamp(dot, -1, 1)), maxTurn));
        if (forward.Y * direction.X - forward.X * direction.Y < 0)
            sin = -sin;
        return speed * new Vector2(forward.X * cos + forward.Y * sin, forward.Y * cos - forward.X * sin);
    }

    /// <summary>A velocity toward the new position that grows with the distance, up to <paramref name="maxDistance"/>.</summary>
    public static Vector3 CalculateDeltaPlacementVelocity(
        Vector3 oldPosition,
        Vector3 newPosition,
        float maxDistance,
        float speedPower,
        float maxSpeed
    )
    {
        var delta = newPosition - oldPosition;
        var speed = Math.Clamp(delta.Length() / maxDistance, 0, 1) * speedPower;
        return MathUtil.Normalized(delta) * Math.Clamp(speed, 0, maxSpeed);
    }

    /// <summary>The angular velocity that covers 95 % of the shorter turn in one physics step.</summary>
    public static Vector3 CalculateDeltaPlacementAngularVelocity(Quaternion oldRotation, Quaternion newRotation)
    {
        var turn = newRotation * Quaternion.Inverse(oldRotation);
        var axis = new Vector3(turn.X, turn.Y, turn.Z);
        var radians = 2 * MathF.Atan2(axis.Length(), turn.W);
        if (radians > MathF.PI)
            radians -= MathF.Tau;
        return MathUtil.Normalized(axis) * (radians * 0.95f / Time.FixedDelta);
    }

    /// <summary>The launch velocity that reaches the target after <paramref name="time"/> under global gravity.</summary>
    public static Vector3 CalculateArcStartForce(Vector3 target, Vector3 origin, float time) =>
        target == origin ? Vector3.Zero : ((target - origin) / time).AddY(MathF.Abs(Physics.Gravity.Y) * time / 2);

    /// <summary>The local velocity has +Z toward the target.</summary>
    public static void GetProjectileLaunchVelocity(
        Vector3 initialPositionWorld,
        Vector3 targetPositionWorld,
        float time,
        out Vector3 globalVelocity,
        out Vector3 localVelocity
    )
    {
        globalVelocity = ((targetPositionWorld - initialPositionWorld) / time).AddY(-Physics.Gravity.Y * time / 2);
        localVelocity = new Vector3(0, globalVelocity.Y, globalVelocity.WithY(0).Length());
    }

    public static Vector3 GetHorizontalVector(Vector3 AtoB, Vector3 gravityBase) =>
        AtoB - GetVerticalVector(AtoB, gravityBase);

    public static Vector3 GetVerticalVector(Vector3 AtoB, Vector3 gravityBase)
    {
        var down = MathUtil.Normalized(gravityBase);
        return down * Vector3.Dot(AtoB, down);
    }

    /// <summary>The flat arc, then the high one. Both are the 45-degree launch when the target is out of reach.</summary>
    public static Vector3[] HitTargetBySpeed(
        Vector3 startPosition,
        Vector3 targetPosition,
        Vector3 gravityBase,
        float launchSpeed
    )
    {
        var arc = new Arc(targetPosition - startPosition, gravityBase);
        var squared = launchSpeed * launchSpeed;
        var discriminant =
            squared * squared - arc.Gravity * (arc.Gravity * arc.Range * arc.Range + 2 * arc.Rise * squared);
        return [Launch(-1), Launch(1)];

        Vector3 Launch(float sign)
        {
            var elevation =
                discriminant < 0
                    ? MathF.PI / 4
                    : MathF.Atan((squared + sign * MathF.Sqrt(discriminant)) / (arc.Gravity * arc.Range));
            return arc.Velocity(MathF.Cos(elevation), MathF.Sin(elevation)) * launchSpeed;
        }
    }

    /// <summary>Zero when no speed reaches the target at that elevation, which is in degrees.</summary>
    public static Vector3 HitTargetByAngle(
        Vector3 startPosition,
        Vector3 targetPosition,
        Vector3 gravityBase,
        float limitAngle
    )
    {
        var arc = new Arc(targetPosition - startPosition, gravityBase);
        var slope = MathF.Tan(limitAngle * MathUtil.Deg2Rad);
        if (MathF.Abs(limitAngle) == 90 || arc.Rise / arc.Range >= slope)
            return Vector3.Zero;
        var horizontal = arc.Range * MathF.Sqrt(arc.Gravity / 2 / (arc.Range * slope - arc.Rise));
        return arc.Velocity(horizontal, horizontal * slope);
    }

    public static Vector3 HitTargetAtTime(
        Vector3 startPosition,
        Vector3 targetPosition,
        Vector3 gravityBase,
        float timeToTarget
    ) => (targetPosition - startPosition) / timeToTarget - gravityBase * (timeToTarget / 2);

    private static void Ignore(List<Collider> ownerColliders, List<Collider> others, bool ignore)
    {
        foreach (var other in others)
        foreach (var own in ownerColliders)
            if (Alive(other))
                Physics.Ignore(own, other, ignore);
    }

    /// <summary>The offset to a target, measured across and against gravity.</summary>
    private readonly record struct Arc(Vector3 Offset, Vector3 Pull)
    {
        private readonly Vector3 _across = GetHorizontalVector(Offset, Pull);
        private readonly Vector3 _up = -MathUtil.Normalized(Pull);

        public float Gravity => Pull.Length();

        public float Range => _across.Length();

        public float Rise => Vector3.Dot(Offset, _up);

        public Vector3 Velocity(float horizontal, float vertical) =>
            MathUtil.Normalized(_across) * horizontal + _up * vertical;
    }
}
