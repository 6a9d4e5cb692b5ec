/*
 * Turns a desired velocity into forces on the body bound by Initialize; the rigidbody argument of
 * UpdateMovement is not read. MoveVelocity has to be set first, because Correction and ApplyFacing
 * both work from it.
 */
namespace Vantor;

/// <summary>Steers with a force of constant magnitude, like friction.</summary>
public sealed class TopDownPlaneMovementHandlerVelocityBased : TopDownMovementHandler
{
    [Serialized]
    private float _snapGroundForce = 10;

    public void Initialize(Rigidbody rigidbody) => Bind(rigidbody);

    /// <param name="airFriction">Also the percentage of gravity that is cancelled in the air.</param>
    public void UpdateMovement(
        Vector3 velocity,
        Rigidbody? rigidbody,
        float groundFriction,
        float airFriction,
        bool isGrounded,
        bool applyGroundSnap,
        bool doNotRotate,
        Vector3 groundNormal
    )
    {
        if (Body is not { } body)
            return;
        MoveVelocity = ZeroIfNaN(velocity);
        // With airFriction 25 a quarter of gravity is cancelled. From 100 on all of it is, while
        // the steering below keeps growing with the unclamped value.
        var lift = -Physics.Gravity * (Math.Clamp(airFriction, 0, MAX_AIR_FRICTION) / MAX_AIR_FRICTION);
        var acceleration = isGrounded ? Correction * groundFriction : Correction with { Y = 0 } * airFriction + lift;
        body.AddForce(acceleration * body.Mass);
        // Not scaled by mass, so a heavier body is accelerated less by it.
        if (applyGroundSnap)
            body.AddForce(-groundNormal * _snapGroundForce);
        if (!doNotRotate)
            ApplyFacing();
    }

    public void ApplyFacing() => Face(MoveVelocity with { Y = 0 }, DefaultFacingSpeed);
}
