namespace Game;

/// <summary>The steps of projectiles that move their own transform.</summary>
internal static class Flight
{
    /// <summary>Moves toward the target without passing it, or straight ahead when there is none.</summary>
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
