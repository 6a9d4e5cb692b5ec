namespace Vantor;

public static class KPhysicsExtension
{
    /// <summary>Does nothing for a component that accepts no forces.</summary>
    public static void AddForce(this Component component, Vector3 force, ForceMode forceMode)
    {
        if (component is Rigidbody body)
            body.AddForce(force, forceMode);
        else if (component is IForceAddable receiver)
            receiver.AddForce(force, forceMode);
    }

    /// <summary>Takes effect at the next physics step.</summary>
    public static void MoveByVector(this Rigidbody rb, Vector3 vector) => rb.MovePosition(rb.Position + vector);

    public static void ClampVelocity2D(this Rigidbody2D rigidbody, float maxSpeed, float minSpeed)
    {
        var speed = rigidbody.Velocity.Length();
        if (speed < minSpeed || speed > maxSpeed)
            rigidbody.Velocity =
                MathUtil.Normalized(rigidbody.Velocity) * Math.Min(Math.Max(speed, minSpeed), maxSpeed);
    }

    /// <summary>Turns a velocity that runs along a world axis by 10 degrees, so that a bouncing body doesn't stay on one line.</summary>
    public static void ChangeDirectionIfWorldAxis(this Rigidbody2D rigidbody)
    {
        var turn = Matrix3x2.CreateRotation(10 * MathUtil.Deg2Rad);
        foreach (var axis in (ReadOnlySpan<Vector2>)[Vector2.UnitX, Vector2.UnitY])
            if (MathF.Abs(Vector2.Dot(rigidbody.Velocity, axis)) < 0.1f)
                rigidbody.Velocity = Vector2.Transform(rigidbody.Velocity, turn);
    }
}
