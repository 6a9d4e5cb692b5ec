/*
 * Entering the state stores the current rotation as the center and aims for the positive side.
 * Each fixed step turns toward the goal and, once near it, aims for the other side.
 */
namespace Game;

/// <summary>Swings the main's yaw to both sides of its initial rotation.</summary>
public sealed class RQConicalRotateLoopState : SteppingState
{
    /// <summary>Degrees to each side.</summary>
    [Serialized]
    private float _rotateAngle;

    /// <summary>Degrees per second.</summary>
    [Serialized]
    private float _rotationSpeed;

    private Vector3 _startRotation;
    private Vector3 _desiredRotation;
    private bool _rotatingToPositive;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        // Taken again at each entry, so the swing centers on wherever the main faces then.
        _startRotation = Main.MovementTransform.EulerAngles;
        AimFor(isPositive: true);
        StartSteps(UpdateMode.FixedUpdate);
    }

    protected override void Step()
    {
        var moved = Main.MovementTransform;
        var goal = MathUtil.Euler(_desiredRotation);
        moved.Rotation = MathUtil.RotateTowards(moved.Rotation, goal, _rotationSpeed * Time.Delta);
        if (MathUtil.Near(moved.Rotation, goal))
            AimFor(!_rotatingToPositive);
    }

    private void AimFor(bool isPositive)
    {
        _rotatingToPositive = isPositive;
        // Both goals derive from the stored start, so errors don't add up. A start yaw of 30 and
        // an angle of 45 give 75 and -15.
        _desiredRotation = _startRotation with { Y = _startRotation.Y + (isPositive ? _rotateAngle : -_rotateAngle) };
    }
}
