namespace Vantor;

/// <summary>
/// Steers along a wall at half the given velocity, with a force of constant magnitude, and faces the wall.
/// </summary>
public sealed class TopDownClimbMovementHandler : TopDownMovementHandler
{
    public void Initialize(Rigidbody rigidbody) => Bind(rigidbody);

    /// <param name="convertVelocity">Redirects the velocity up the wall.</param>
    public void UpdateMovement(
        Vector3 velocity,
        bool convertVelocity,
        Rigidbody? rigidbody,
        float climbFriction,
        float airFriction,
        bool isSnapped,
        Vector3 climbNormal,
        bool calculateUpwardsFromNormal,
        Vector3 upwardsDir
    )
    {
        if (Body is not { } body)
            return;
        velocity = ZeroIfNaN(velocity);
        var up = calculateUpwardsFromNormal
            ? Vector3.Cross(Vector3.Cross(climbNormal, Vector3.UnitY), climbNormal)
            : upwardsDir;
        if (convertVelocity)
            velocity = Vector3.Transform(velocity, MathUtil.FromTo(velocity, up));
        MoveVelocity = velocity / 2;
        body.AddForce((isSnapped ? Correction * climbFriction : Correction with { Y = 0 } * airFriction) * body.Mass);
        ApplyFacing(climbNormal);
    }

    public void ApplyFacing(Vector3 climbNormal) => Face(-climbNormal, DefaultFacingSpeed);
}
