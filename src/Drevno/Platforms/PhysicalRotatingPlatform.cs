using System.Collections;

namespace Drevno;

/// <summary>A platform that rotates. Its body must be dynamic, and held in position by frozen axes.</summary>
public abstract class PhysicalRotatingPlatform : PhysicalPlatform
{
    private const float ArrivalAngle = 3;

    /// <summary>The local axis that <see cref="PhysicsDoRotate"/> aims.</summary>
    [Serialized]
    private Vector3 _forwardVector = Vector3.UnitZ;

    /// <summary>The world axis that it rotates about.</summary>
    [Serialized]
    private Vector3 _upVector = Vector3.UnitY;

    /// <summary>Rotates until the forward axis points in the direction.</summary>
    protected void PhysicsDoRotate(
        Rigidbody rigidbody,
        Vector3 desiredForward,
        float duration,
        Action? onEnd,
        float? delay = null
    ) => Run(rigidbody, TurnTowards(rigidbody, desiredForward, Durations.Positive(duration)), onEnd, delay);

    /// <summary>Spins for some seconds, at half the given degrees per second.</summary>
    protected void ApplyAngularRotation(
        Rigidbody rigidbody,
        Vector3 velocity,
        float duration,
        Action? onEnd,
        float? delay = null
    ) => Run(rigidbody, Spin(rigidbody, velocity, Durations.Positive(duration)), onEnd, delay);

    private protected override void HoldStill(Rigidbody body) => body.AngularVelocity = Vector3.Zero;

    private IEnumerator TurnTowards(Rigidbody body, Vector3 direction, float duration)
    {
        var speed = BaseSpeed(AngleTo(direction), duration);
        for (var progress = 0f; AngleTo(direction) > ArrivalAngle; )
        {
            progress += Time.FixedDelta / duration;
            body.ApplyAngularVelocityTowards(
                direction,
                _animationCurve.Evaluate(progress) * speed,
                _forwardVector,
                _upVector
            );
            yield return Wait.PhysicsStep;
        }
    }

    private IEnumerator Spin(Rigidbody body, Vector3 velocity, float duration)
    {
        for (var progress = 0f; progress < 1; )
        {
            progress += Time.FixedDelta / duration;
            body.ApplyAngularVelocity(velocity * _animationCurve.Evaluate(progress));
            yield return Wait.PhysicsStep;
        }
    }

    private float AngleTo(Vector3 direction) =>
        MathF.Abs(Body.Transform.CalculateSignedAngleTowards(direction, _forwardVector, _upVector));
}
