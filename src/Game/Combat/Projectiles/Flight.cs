namespace Game;

/// <summary>Motion shared by projectiles.</summary>
internal static class Flight
{
    /// <summary>Meters by which an arc clears a target that is higher than its intended apex.</summary>
    private const float Clearance = 0.5f;

    /// <summary>The launch velocity of an arc that peaks at the height and lands at the offset. Gravity is negative.</summary>
    public static Vector3 ArcVelocity(Vector3 offset, float height, float gravity)
    {
        var apex = offset.Y > height ? offset.Y + Clearance : height;
        var seconds = MathF.Sqrt(-2 * apex / gravity) + MathF.Sqrt(2 * (offset.Y - apex) / gravity);
        return new Vector3(offset.X / seconds, MathF.Sqrt(-2 * gravity * apex), offset.Z / seconds);
    }

    /// <summary>Moves toward the target without overshooting, or straight ahead if there is no target.</summary>
    public static void Fly(this Transform body, Transform? target, float distance) =>
        body.Position = Alive(target)
            ? MathUtil.MoveTowards(body.Position, target.Position, distance)
            : body.Position + body.Forward * distance;

    /// <summary>Rotates by a fraction of the angle that is left to the point.</summary>
    public static void SteerToward(this Transform body, Vector3 point, float fraction) =>
        body.Rotation = Quaternion.Slerp(
            body.Rotation,
            MathUtil.LookRotation(point - body.Position),
            Math.Clamp(fraction, 0, 1)
        );

    /// <summary>The rotation with degrees added to its pitch and yaw, and without roll.</summary>
    public static Quaternion Deviate(Quaternion rotation, float pitch, float yaw)
    {
        var angles = MathUtil.ToEuler(rotation);
        return MathUtil.Euler(angles.X + pitch, angles.Y + yaw, 0);
    }
}
