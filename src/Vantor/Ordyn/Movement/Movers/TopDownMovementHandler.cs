namespace Vantor;

/// <summary>Pushes one rigid body toward a desired velocity. It does nothing until it is given the body.</summary>
public abstract class TopDownMovementHandler
{
    protected const float MAX_AIR_FRICTION = 100;

    /// <summary>The turn rate of handlers that are not given one.</summary>
    protected const float DefaultFacingSpeed = 10;

    protected Rigidbody? Body { get; private set; }

    protected Vector3 MoveVelocity { get; set; }

    /// <summary>The unit direction from the body's velocity to the desired one.</summary>
    protected Vector3 Correction => MathUtil.Normalized(MoveVelocity - Body!.Velocity);

    protected static Vector3 ZeroIfNaN(Vector3 velocity) => float.IsNaN(velocity.X) ? Vector3.Zero : velocity;

    /// <summary>Only the first call has an effect.</summary>
    protected void Bind(Rigidbody rigidbody) => Body ??= rigidbody;

    protected void Face(Vector3 direction, float speed)
    {
        if (Body is null || MathUtil.Normalized(direction) == Vector3.Zero)
            return;
        var fraction = Math.Clamp(Time.FixedDelta * speed, 0, 1);
        Body.MoveRotation(Quaternion.Lerp(Body.Rotation, MathUtil.LookRotation(direction), fraction));
    }
}
