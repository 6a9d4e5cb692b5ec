/*
 * Computes a forward and a turn speed from directional input and applies them to a rigid body.
 * SimpleRigidbodyRotatingMovementXZ unpacks the input for PhysicalMovementXZ, which adds to the
 * speeds passed by reference, so the caller must hand the same variables back on each step.
 * SimpleRigidbodyExactMovementXZ computes its speeds afresh and only writes to its ref parameters.
 */
namespace Vantor;

/// <summary>Drive models with a forward speed and a turn speed. The caller keeps their state between steps.</summary>
public static class ZvSimpleMovement
{
    /// <summary>The factor applied to the given speeds and accelerations.</summary>
    private const float Scale = 100;

    /// <summary>Accelerates along the input while turning toward it; input from behind drives slower, and in reverse.</summary>
    public static void PhysicalMovementXZ(
        Vector3 directionVector,
        float magnitude,
        float normalizedMagnitude,
        Vector3 outputVector,
        Transform transform,
        Rigidbody rigidbody,
        float turnAccelaration,
        float maxTurnSpeed,
        float maxForwardSpeed,
        float forwardAccelaration,
        float speedFactor,
        ref Vector3 lastDesiredDirection,
        ref Vector3 currentVelocityDirection,
        ref float currentForwardSpeed,
        ref float currentTurnSpeed
    )
    {
        var seconds = Time.Delta;
        var (right, forward) = (
            Vector3.Dot(outputVector, transform.Right),
            Vector3.Dot(outputVector, transform.Forward)
        );
        // The dot product is the input's length times the cosine of its angle to the front, so an
        // input of length 1 counts as reverse from 120 degrees on.
        var isReverse = forward <= -0.5f;

        // A forward of 1 gives 3 times forwardAccelaration, 0.5 gives 1.25 times, and -1 gives -1
        // times, so reversing builds up more slowly.
        var acceleration =
            (forward + 2) * MathF.Abs(forward) * (isReverse ? -forwardAccelaration : forwardAccelaration);
        var gain = MathF.Abs(forward) * 0.5f * Math.Clamp(forward + 1.5f, 0, 0.5f) + (isReverse ? 0.9f : 1.2f);
        // For forward 1 the gain is 1.45: magnitude 1 is capped at the full limit, and 0.5 gives
        // 0.725 of it. With no input the share is 0.5 * 1.2 = 0.6, so the stored speed is cut back
        // to that rather than to zero.
        var limit = maxForwardSpeed * Scale * Math.Min(Math.Clamp(magnitude, 0.5f, 1) * gain, 1) * seconds;
        currentForwardSpeed += MathF.Abs(normalizedMagnitude) * acceleration * seconds;
        // speedFactor goes into the value kept for the next step, so it compounds: at 0.5 the
        // carried speed halves on each call.
        currentForwardSpeed = ClampSymmetric(currentForwardSpeed, limit) * speedFactor;

        currentTurnSpeed += MathUtil.Lerp(0, turnAccelaration, MathF.Abs(magnitude)) * Sign(right) * Scale * seconds;
        // Sign counts 0 as positive, so input straight ahead still adds turn speed above; the
        // limit is then 0 and clears it.
        currentTurnSpeed =
            ClampSymmetric(currentTurnSpeed, MathUtil.Lerp(0, maxTurnSpeed, MathF.Abs(right))) * speedFactor;

        lastDesiredDirection = outputVector;
        var fraction = Math.Min(MathF.Abs(acceleration + 1) * seconds, 1);
        currentVelocityDirection = Vector3.Lerp(currentVelocityDirection, directionVector, fraction);

        var (velocity, angularVelocity) = (directionVector * currentForwardSpeed, Vector3.UnitY * currentTurnSpeed);
        rigidbody.AddForce(velocity, ForceMode.Acceleration);
        rigidbody.AddForce(velocity - rigidbody.Velocity);
        rigidbody.AddTorque(angularVelocity, ForceMode.Acceleration);
        rigidbody.AddTorque(angularVelocity - rigidbody.AngularVelocity);
    }

    /// <summary><see cref="PhysicalMovementXZ"/> driven by a directional input.</summary>
    public static void SimpleRigidbodyRotatingMovementXZ(
        DirectionalInput directionalInput,
        Transform transform,
        Rigidbody rigidbody,
        float turnAccelaration,
        float maxTurnSpeed,
        float maxForwardSpeed,
        float forwardAccelaration,
        float speedFactor,
        ref Vector3 lastDesiredDirection,
        ref Vector3 currentVelocityDirection,
        ref float currentForwardSpeed,
        ref float currentTurnSpeed
    ) =>
        PhysicalMovementXZ(
            GroundPlane.ToWorld(directionalInput.NormalizedOutputVector),
            directionalInput.OutputMagnitude,
            directionalInput.NormalizedOutputMagnitude,
            GroundPlane.ToWorld(directionalInput.OutputVector),
            transform,
            rigidbody,
            turnAccelaration,
            maxTurnSpeed,
            maxForwardSpeed,
            forwardAccelaration,
            speedFactor,
            ref lastDesiredDirection,
            ref currentVelocityDirection,
            ref currentForwardSpeed,
            ref currentTurnSpeed
        );

    /// <summary>Replaces the body's velocities: straight along the input, and turning toward it.</summary>
    public static void SimpleRigidbodyExactMovementXZ(
        DirectionalInput directionalInput,
        Transform transform,
        Rigidbody rigidbody,
        float maxTurnSpeed,
        float maxForwardSpeed,
        float speedFactor,
        ref Vector3 pastVelocity,
        ref Vector3 currentVelocity,
        ref Vector3 pastAngularVelocity,
        ref Vector3 currentAngularVelocity,
        ref float currentForwardSpeed,
        ref float currentTurnSpeed
    )
    {
        var direction = GroundPlane.ToWorld(directionalInput.NormalizedOutputVector);
        var strength = MathF.Abs(directionalInput.NormalizedOutputMagnitude);
        currentForwardSpeed = Time.Delta * maxForwardSpeed * Scale * strength * speedFactor;

        // Acts as the sine of the turn: with the front on +Z, a unit input along +X gives 1 and
        // one straight ahead gives 0.
        var side = Vector3.Cross(transform.Forward, direction).Y;
        // A zero vector gives LookRotation no direction to face. Without input both angle and side
        // are 0, so the turn speed becomes 0.
        var angle =
            direction == Vector3.Zero ? 0 : MathUtil.Angle(rigidbody.Rotation, MathUtil.LookRotation(direction));
        currentTurnSpeed = Math.Min(maxTurnSpeed * Math.Clamp(side, -1, 1) * speedFactor, angle);

        pastVelocity = currentVelocity = direction * currentForwardSpeed;
        pastAngularVelocity = currentAngularVelocity = Vector3.UnitY * currentTurnSpeed;
        // Adding the difference as a velocity change reaches the target in one step whatever the
        // mass, and replaces the vertical velocity too.
        rigidbody.AddForce(currentVelocity - rigidbody.Velocity, ForceMode.VelocityChange);
        rigidbody.AddTorque(currentAngularVelocity - rigidbody.AngularVelocity, ForceMode.VelocityChange);
    }

    private static float Sign(float value) => value >= 0 ? 1 : -1;

    /// <summary>
    /// The limit must not be negative: -2 would return 2 for every value.
    /// </summary>
    private static float ClampSymmetric(float value, float limit) => Math.Max(-limit, Math.Min(value, limit));
}
