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

    /// <summary>Where the running move aims; null while it spins.</summary>
    private Vector3? _direction;
    private Vector3 _spin;
    private float _turnSpeed;

    /// <summary>Rotates until the forward axis points in the direction.</summary>
    protected void PhysicsDoRotate(
        Rigidbody rigidbody,
        Vector3 desiredForward,
        float duration,
        Action? onEnd,
        float? delay = null
    )
    {
        _direction = desiredForward;
        Run(rigidbody, duration, onEnd, delay);
    }

    /// <summary>Spins for some seconds, at half the given degrees per second.</summary>
    protected void ApplyAngularRotation(
        Rigidbody rigidbody,
        Vector3 velocity,
        float duration,
        Action? onEnd,
        float? delay = null
    )
    {
        (_direction, _spin) = (null, velocity);
        Run(rigidbody, duration, onEnd, delay);
    }

    private protected override void HoldStill(Rigidbody body) => body.AngularVelocity = Vector3.Zero;

    private protected override bool Advance(Rigidbody body) =>
        _direction is { } direction ? TurnTowards(body, direction) : Spin(body);

    private bool TurnTowards(Rigidbody body, Vector3 direction)
    {
        var angle = AngleTo(direction);
        if (angle <= ArrivalAngle)
            return false;
        if (Progress == 0)
            _turnSpeed = BaseSpeed(angle, MoveDuration);
        body.ApplyAngularVelocityTowards(direction, NextSpeedFactor() * _turnSpeed, _forwardVector, _upVector);
        return true;
    }

    private bool Spin(Rigidbody body)
    {
        if (Progress >= 1)
            return false;
        body.ApplyAngularVelocity(_spin * NextSpeedFactor());
        return true;
    }

    private float NextSpeedFactor() => _animationCurve.Evaluate(StepProgress());

    private float AngleTo(Vector3 direction) =>
        MathF.Abs(Body.Transform.CalculateSignedAngleTowards(direction, _forwardVector, _upVector));
}
