namespace Game;

/// <summary>Drives a main's body steadily in one direction.</summary>
public abstract class ConstantMovement : CharacterMovementState
{
    [Serialized]
    private Vector3 _moveDirection;

    /// <summary>Multiplied by the direction and the step time to give the displacement or force of each step.</summary>
    [Serialized]
    private float _moveSpeed;

    protected override UpdateMode Moment => UpdateMode.FixedUpdate;

    protected override void Step() => Drive(MovementData.Rigidbody, _moveDirection * _moveSpeed * Time.Delta);

    protected abstract void Drive(Rigidbody body, Vector3 step);
}

public sealed class ConstantlyAddForceState : ConstantMovement
{
    protected override void Drive(Rigidbody body, Vector3 step) => body.AddForce(step);
}

public sealed class ConstantlyMoveState : ConstantMovement
{
    protected override void Drive(Rigidbody body, Vector3 step) => body.MovePosition(body.Position + step);
}
