using System.Collections;

namespace Drevno;

/// <summary>A platform that travels between points. Its body is dynamic on the way and kinematic at rest.</summary>
public abstract class PhysicalMovingPlatform : PhysicalPlatform
{
    private const float ArrivalDistance = 0.3f;

    protected override void WhenEnabled()
    {
        Body.IsKinematic = true;
        base.WhenEnabled();
    }

    /// <summary>Ends only on arrival, however long a blocked body takes.</summary>
    protected void PhysicsDoMove(
        Rigidbody rigidbody,
        Vector3 movementPoint,
        float duration,
        Action? onEnd,
        float? delay = null
    )
    {
        var speed = BaseSpeed(Vector3.Distance(rigidbody.Position, movementPoint), duration);
        Run(rigidbody, Move(rigidbody, movementPoint, speed, Durations.Positive(duration)), onEnd, delay);
    }

    private protected override void HoldStill(Rigidbody body) => body.Velocity = Vector3.Zero;

    private IEnumerator Move(Rigidbody body, Vector3 point, float speed, float duration)
    {
        for (var progress = 0f; ; progress += Time.FixedDelta / duration)
        {
            var offset = point - body.Position;
            var distance = offset.Length();
            // A very fast platform would jump back and forth across its point.
            var stepSpeed = Math.Min(
                _animationCurve.Evaluate(progress) * speed,
                Math.Max(distance, ArrivalDistance) / Time.FixedDelta
            );
            body.Velocity = MathUtil.Normalized(offset) * stepSpeed;
            if (distance < ArrivalDistance)
                yield break;
            yield return Wait.PhysicsStep;
        }
    }
}
