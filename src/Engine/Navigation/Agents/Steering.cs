namespace Engine;

/// <summary>The acceleration model and velocity limits of path agents, in the ground plane.</summary>
public static class Steering
{
    /// <summary>The fraction of a backward velocity that is kept as sideways motion, so that an agent can turn around.</summary>
    private const float TurnAround = 0.25f;

    public static Vector2 ClampLength(Vector2 value, float length) =>
        value.LengthSquared() > length * length ? MathUtil.Normalized(value) * length : value;

    public static Vector2 Brake(Vector2 velocity, float acceleration, float seconds) =>
        velocity - ClampLength(velocity, acceleration * seconds);

    /// <summary>The speed limit as a fraction: that of a constant deceleration over the slowdown distance.</summary>
    public static float SlowdownFactor(float distance, float slowdownDistance) =>
        distance < slowdownDistance ? MathF.Sqrt(distance / slowdownDistance) : 1;

    /// <summary>The velocity after one step toward a target velocity. Turning may accelerate harder than speeding up.</summary>
    /// <param name="rotationSpeed">Degrees per second at which the direction can change at full speed.</param>
    public static Vector2 Accelerate(
        Vector2 velocity,
        Vector2 targetVelocity,
        float acceleration,
        float rotationSpeed,
        float maxSpeed,
        Vector2 forward,
        float seconds
    )
    {
        var change = targetVelocity - velocity;
        forward = MathUtil.Normalized(forward);
        var along = forward * Vector2.Dot(change, forward);
        var sideways = Math.Max(acceleration, maxSpeed * rotationSpeed * MathUtil.Deg2Rad);
        return velocity + ClampLength(along, acceleration * seconds) + ClampLength(change - along, sideways * seconds);
    }

    /// <summary>Limits the speed and keeps the velocity from pointing behind the forward direction.</summary>
    public static Vector2 ClampVelocity(Vector2 velocity, float maxSpeed, bool slowWhenNotFacing, Vector2 forward)
    {
        forward = MathUtil.Normalized(forward);
        var along = Vector2.Dot(velocity, forward);
        if (slowWhenNotFacing && forward != Vector2.Zero)
            maxSpeed *= MathUtil.Lerp(0.2f, 1, Vector2.Dot(MathUtil.Normalized(velocity), forward));
        if (along < 0)
        {
            var right = new Vector2(forward.Y, -forward.X);
            var sideways = Vector2.Dot(velocity, right);
            velocity = right * (sideways + MathF.CopySign(along * TurnAround, sideways));
        }
        return ClampLength(velocity, maxSpeed);
    }
}
