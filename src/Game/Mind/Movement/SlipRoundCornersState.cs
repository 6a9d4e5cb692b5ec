namespace Game;

/// <summary>Slides a body around a corner that blocks less than half its width. Enter it after the movement handler.</summary>
public sealed class SlipRoundCornersState : CharacterMovementState
{
    /// <summary>Fraction of the desired speed below which the body counts as blocked.</summary>
    private const float BlockedSpeedFraction = 0.3f;

    [Serialized]
    private LayerMask _layers = LayerMask.Everything;

    /// <summary>Half the body's width.</summary>
    [Serialized]
    private float _radius = 0.3f;

    protected override UpdateMode Moment => UpdateMode.FixedUpdate;

    protected override void Step()
    {
        var desired = MovementData.DesiredMoveVelocity with { Y = 0 };
        var speed = desired.Length();
        var ahead = MathUtil.Normalized(desired);
        if (speed == 0 || Vector3.Dot(MovementData.CurrentPhysicsVelocity, ahead) > speed * BlockedSpeedFraction)
            return;
        var position = MovementData.MoveTransform.Position;
        if (!IsBlocked(position, ahead))
            return;
        var side = Vector3.Cross(Vector3.UnitY, ahead) * _radius;
        var isRightFree = !IsBlocked(position + side, ahead);
        if (isRightFree == !IsBlocked(position - side, ahead))
            return;
        var slide = isRightFree ? side : -side;
        if (Physics.Raycast(position + slide * 2, -Vector3.UnitY, _radius * 2, _layers))
            MovementData.Rigidbody.Velocity += MathUtil.Normalized(slide) * (speed / 2);
    }

    private bool IsBlocked(Vector3 position, Vector3 ahead) =>
        Physics.Raycast(position, ahead, _radius * 1.5f, _layers);
}
