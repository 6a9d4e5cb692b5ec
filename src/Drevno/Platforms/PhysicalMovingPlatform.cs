namespace Drevno;

/// <summary>A platform that travels between points. Its body is dynamic on the way and kinematic at rest.</summary>
public abstract class PhysicalMovingPlatform : PhysicalPlatform
{
    private const float ArrivalDistance = 0.3f;

    private Vector3 _point;
    private float _speed;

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
        _speed = BaseSpeed(Vector3.Distance(rigidbody.Position, movementPoint), duration);
        _point = movementPoint;
        Run(rigidbody, duration, onEnd, delay);
    }

    private protected override void HoldStill(Rigidbody body) => body.Velocity = Vector3.Zero;

    private protected override bool Advance(Rigidbody body)
    {
        var offset = _point - body.Position;
        var distance = offset.Length();
        // Otherwise a very fast platform would oscillate around its target point.
        var stepSpeed = Math.Min(
            _animationCurve.Evaluate(Progress) * _speed,
            Math.Max(distance, ArrivalDistance) / Time.FixedDelta
        );
        body.Velocity = MathUtil.Normalized(offset) * stepSpeed;
        StepProgress();
        return distance >= ArrivalDistance;
    }
}
