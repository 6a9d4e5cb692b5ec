namespace Vantor;

/// <summary>Steers with a force proportional to the velocity error, presses onto the ground and falls fast.</summary>
public sealed class TopDownPlaneMovementHandler : TopDownMovementHandler
{
    /// <summary>In the air, on top of the engine's own gravity.</summary>
    private const float ExtraGravity = 3;

    /// <summary>Multiplies the steering force.</summary>
    [Serialized]
    private float _forceFactor = 1;

    public void InitializeIfNot(Rigidbody rigidbody) => Bind(rigidbody);

    public void ResetDesiredVelocity(Vector3 desiredVelocity) => MoveVelocity = desiredVelocity;

    /// <param name="rigidbody">Ignored: the body given at initialization is driven.</param>
    /// <param name="isInUpdate">Called per frame instead of per physics step.</param>
    public void UpdateMovement(
        Vector3 velocity,
        Rigidbody? rigidbody,
        float groundControl,
        float airControl,
        bool isGrounded,
        bool applyGroundSnap,
        bool doNotRotate,
        float grounderForce,
        Vector3 groundNormal,
        bool isInUpdate,
        float facingSpeed,
        bool ignoreBackwardsFacing
    )
    {
        if (Body is not { } body)
            return;
        MoveVelocity = ZeroIfNaN(velocity);
        var control = Math.Clamp(isGrounded ? groundControl : airControl, 0, MAX_AIR_FRICTION);
        var steps = isInUpdate ? Time.Delta / Time.FixedDelta : 1;
        var steering = (MoveVelocity - body.Velocity) with { Y = 0 } * (control * steps * _forceFactor);
        var weight = isGrounded ? groundNormal * Physics.Gravity.Y : Physics.Gravity * ExtraGravity;
        body.AddForce((weight + steering) * body.Mass);
        if (isGrounded && applyGroundSnap)
            body.AddForce(-groundNormal * grounderForce);
        if (!doNotRotate)
            ApplyFacing(facingSpeed, ignoreBackwardsFacing);
    }

    /// <summary>As <see cref="UpdateMovement"/>, relative to moving ground.</summary>
    public void UpdateMovementWithGround(
        Vector3 velocity,
        Rigidbody? rigidbody,
        float groundControl,
        float airControl,
        bool isGrounded,
        bool applyGroundSnap,
        bool doNotRotate,
        float grounderForce,
        Vector3 groundNormal,
        GroundDetectionArg arg,
        bool isInUpdate,
        float facingSpeed,
        bool ignoreBackwardsFacing
    ) =>
        UpdateMovement(
            ZeroIfNaN(velocity) + arg.GroundVelocity,
            rigidbody,
            groundControl,
            airControl,
            isGrounded,
            applyGroundSnap,
            doNotRotate,
            grounderForce,
            groundNormal,
            isInUpdate,
            facingSpeed,
            ignoreBackwardsFacing
        );

    public void ApplyFacing(float facingSpeed, bool ignoreBackwardsFacing) =>
        Face(MoveVelocity with { Y = 0 }, facingSpeed);
}
