namespace Game;

/// <summary>Brings a body round a corner that stops less than half of it. Enter it after what moves the body.</summary>
public sealed class SlipRoundCornersState : CharacterMovementState
{
    /// <summary>Whoever still gets on by this share of the wish is not stopped.</summary>
    private const float Stopped = 0.3f;

    [Serialized]
    private LayerMask _layers = LayerMask.Everything;

    /// <summary>Half the body's width.</summary>
    [Serialized]
    private float _radius = 0.3f;

    protected override UpdateMode Moment => UpdateMode.FixedUpdate;

    protected override void Step()
    {
        var wish = MovementData.DesiredMoveVelocity with { Y = 0 };
        var speed = wish.Length();
        var ahead = MathUtil.Normalized(wish);
        if (speed == 0 || Vector3.Dot(MovementData.CurrentPhysicsVelocity, ahead) > speed * Stopped)
            return;
        var place = MovementData.MoveTransform.Position;
        if (!IsBlocked(place, ahead))
            return;
        var side = Vector3.Cross(Vector3.UnitY, ahead) * _radius;
        var isRightFree = !IsBlocked(place + side, ahead);
        if (isRightFree == !IsBlocked(place - side, ahead))
            return;
        var way = isRightFree ? side : -side;
        if (Physics.Raycast(place + way * 2, -Vector3.UnitY, _radius * 2, _layers))
            MovementData.Rigidbody.Velocity += MathUtil.Normalized(way) * (speed / 2);
    }

    private bool IsBlocked(Vector3 place, Vector3 ahead) => Physics.Raycast(place, ahead, _radius * 1.5f, _layers);
}
