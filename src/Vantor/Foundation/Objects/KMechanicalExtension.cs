namespace Vantor;

/// <summary>Per-frame aiming and homing for rigidbodies.</summary>
public static class KMechanicalExtension
{
    /// <summary>
    /// Rotates a 2D body toward a point, with an angular velocity proportional to the remaining angle.
    /// </summary>
    public static void AimAtTarget(this Rigidbody2D rb, Vector2 target, float aimSpeed)
    {
        var offset = target - rb.Transform.Position.ToVector2ByXY();
        if (rb.Rotation + 90 >= 180)
            rb.Rotation = -270;
        else if (rb.Rotation + 90 <= -180)
            rb.Rotation = 90;
        var deltaAngle = MathF.Atan2(offset.Y, offset.X) * MathUtil.Rad2Deg - rb.Rotation;
        if (deltaAngle > 180)
            deltaAngle -= 360;
        else if (deltaAngle < -180)
            deltaAngle += 360;
        rb.AngularVelocity = deltaAngle * Time.Delta * aimSpeed * 100;
    }

    /// <summary>
    /// Steers and accelerates toward a target. The caller stores the accumulated speed between frames.
    /// </summary>
    public static void HomingMovement(
        this Rigidbody rb,
        float selfSpeed,
        float speedUp,
        float directingSpeed,
        float speedFactor,
        ref float gainedSpeed,
        Transform? target
    )
    {
        if (!Alive(target))
            return;
        var forward = rb.Transform.Forward;
        var fraction = (Time.Delta * directingSpeed).Clamp01();
        var direction = MathUtil.Normalized(forward + (rb.DirectionTo(target) - forward) * fraction);
        gainedSpeed += Time.Delta * speedUp;
        rb.MovePosition(rb.Position + direction * ((gainedSpeed + selfSpeed) * Time.Delta * speedFactor));
        rb.MoveRotation(MathUtil.LookRotation(direction));
    }
}
