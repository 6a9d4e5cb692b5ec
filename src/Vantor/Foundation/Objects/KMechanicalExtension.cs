namespace Vantor;

/// <summary>One frame of aiming and homing.</summary>
public static class KMechanicalExtension
{
    /// <summary>Spins a body of the plane towards a point, the faster the farther it has to turn.</summary>
    public static void AimAtTarget(this Rigidbody2D rb, Vector2 target, float aimSpeed)
    {
        var way = target - rb.Transform.Position.ToVector2ByXY();
        if (rb.Rotation + 90 >= 180)
            rb.Rotation = -270;
        else if (rb.Rotation + 90 <= -180)
            rb.Rotation = 90;
        var turn = MathF.Atan2(way.Y, way.X) * MathUtil.Rad2Deg - rb.Rotation;
        if (turn > 180)
            turn -= 360;
        else if (turn < -180)
            turn += 360;
        rb.AngularVelocity = turn * Time.Delta * aimSpeed * 100;
    }

    /// <summary>Flies towards a target, ever faster; the caller keeps the speed gained.</summary>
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
        var share = (Time.Delta * directingSpeed).Clamp01();
        var direction = MathUtil.Normalized(forward + (rb.DirectionTo(target) - forward) * share);
        gainedSpeed += Time.Delta * speedUp;
        rb.MovePosition(rb.Position + direction * ((gainedSpeed + selfSpeed) * Time.Delta * speedFactor));
        rb.MoveRotation(MathUtil.LookRotation(direction));
    }
}
