namespace Game;

/// <summary>A barrage missile: starts away from its target and curls back as its turn rate rises.</summary>
public sealed class TestProjectile : HomingMissile
{
    private const float HitDistance = 0.8f;

    /// <summary>Fraction of the remaining angle turned per second, over normalized time.</summary>
    [Serialized]
    private AnimationCurve _turnSpeed = new();

    /// <summary>Seconds that the curve spans.</summary>
    [Serialized]
    private float _curveTime;

    private float _timer;

    protected override void Launch(Vector3 targetPosition) =>
        Transform.Rotation = Flight.Deviate(
            MathUtil.LookRotation(Transform.Position - targetPosition),
            -RandomUpAngle,
            RandomSideAngle
        );

    protected override bool Advance(Vector3 aim)
    {
        _timer = Math.Min(_timer + Time.Delta, _curveTime);
        Transform.SteerToward(aim, Time.Delta * _turnSpeed.Evaluate(_curveTime > 0 ? _timer / _curveTime : 1));
        Transform.Position += Transform.Forward * (speed * Time.Delta);
        return Vector3.Distance(Transform.Position, aim) <= HitDistance;
    }
}
