/*
 * Switches, moves and spins physics bodies. Operations on a whole hierarchy collect the bodies
 * through Hierarchy on each call and treat them one by one; the angular velocity methods work on
 * the given body alone. Those methods take degrees and scale them by DegreesToAngularVelocity,
 * whereas AddVelocity, SetRigidbodyVelocities and ApplyRotationForceToRigidbodies pass their
 * vectors on unscaled. The two Towards methods get their turn from CalculateAngularVectorToward.
 */
namespace Drevno;

/// <summary>Operations named in the plural act on the body and on all active bodies below it.</summary>
public static class RigidbodyExtension
{
    // Authored speeds rely on this being half the usual conversion.
    private const float DegreesToAngularVelocity = MathUtil.Deg2Rad / 2;

    /// <summary>
    /// Chooses which motion a vector applies to; the methods here treat every value other than
    /// AngularVelocity as linear.
    /// </summary>
    public enum VelocityMode
    {
        Velocity,
        AngularVelocity,
    }

    /// <summary>Bodies with the same name as the given one get <paramref name="thisRigidbody"/>.</summary>
    public static void SetRigidbodyGravities(
        this Rigidbody body,
        bool childRigidbodies,
        bool thisRigidbody,
        bool resetVelocity = false
    ) => SetFlags(body, childRigidbodies, thisRigidbody, resetVelocity, static (each, flag) => each.UseGravity = flag);

    /// <inheritdoc cref="SetRigidbodyGravities"/>
    public static void SetRigidbodyKinematics(
        this Rigidbody body,
        bool childRigidbodies,
        bool thisRigidbody,
        bool resetVelocity = false
    ) => SetFlags(body, childRigidbodies, thisRigidbody, resetVelocity, static (each, flag) => each.IsKinematic = flag);

    /// <summary>Acts on the bodies below too.</summary>
    public static void AddVelocity(this Rigidbody body, Vector3 vel, VelocityMode mode)
    {
        foreach (var each in Hierarchy(body))
            if (mode == VelocityMode.AngularVelocity)
                each.AddTorque(vel, ForceMode.VelocityChange);
            else
                each.AddForce(vel, ForceMode.VelocityChange);
    }

    /// <summary>
    /// Replaces the present velocity, where AddVelocity adds to it.
    /// </summary>
    public static void SetRigidbodyVelocities(this Rigidbody body, Vector3 vel, VelocityMode mode)
    {
        foreach (var each in Hierarchy(body))
            if (mode == VelocityMode.AngularVelocity)
                each.AngularVelocity = vel;
            else
                each.Velocity = vel;
    }

    public static void SetRigidbodyPositions(this Rigidbody body, float? x = null, float? y = null, float? z = null)
    {
        // An axis left null keeps each body's own coordinate, while a given one becomes the same
        // for all. With y = 2, bodies at (1, 0, 3) and (4, 5, 6) go to (1, 2, 3) and (4, 2, 6).
        foreach (var each in Hierarchy(body))
            each.MovePosition(each.Position.WithValues(x, y, z));
    }

    public static void ApplyRotationForceToRigidbodies(this Rigidbody body, Vector3 rot, ForceMode forceMode)
    {
        foreach (var each in Hierarchy(body))
            each.AddTorque(rot, forceMode);
    }

    /// <summary>The body rotates at half the given degrees per second.</summary>
    public static void ApplyAngularVelocity(this Rigidbody body, Vector3 rotationPerSecond) =>
        body.AngularVelocity = rotationPerSecond * DegreesToAngularVelocity;

    /// <summary>
    /// The vector becomes a torque after scaling: (0, 90, 0) is passed on as about (0, 0.785, 0).
    /// </summary>
    public static void AddAngularVelocity(this Rigidbody body, Vector3 rotationPerSecond, ForceMode forceMode) =>
        body.AddTorque(rotationPerSecond * DegreesToAngularVelocity, forceMode);

    /// <summary>Applies a torque proportional to the difference from the target angular speed.</summary>
    public static void AddAngularVelocity(
        this Rigidbody body,
        Vector3 desiredRotationPerSecond,
        float addedForce,
        ForceMode forceMode
    ) =>
        body.AddAngularVelocity(
            (desiredRotationPerSecond - body.AngularVelocity / DegreesToAngularVelocity) * addedForce,
            forceMode
        );

    /// <summary>The speed is the remaining angle times <paramref name="angularSpeed"/>.</summary>
    public static void ApplyAngularVelocityTowards(
        this Rigidbody body,
        Vector3 desiredForward,
        float angularSpeed,
        Vector3? customForward = null,
        Vector3? customUp = null
    )
    {
        // The limit is only ever raised, so a higher one set elsewhere survives. With angularSpeed
        // 10, a limit of 7 becomes 11, and the next call at that speed skips both the change and
        // the log entry.
        if (body.MaxAngularVelocity < angularSpeed + 1)
        {
            // Logged before the assignment, so the message shows the old limit.
            Log.Info("max angular velocity : " + body.MaxAngularVelocity, body);
            body.MaxAngularVelocity = angularSpeed + 1;
        }
        // With 30 degrees left and angularSpeed 10 the vector is 300 long, which the halved
        // conversion turns into 150 degrees per second. The speed falls as the angle closes, so
        // calls must be repeated while the body turns.
        body.ApplyAngularVelocity(
            body.Transform.CalculateAngularVectorToward(desiredForward, customForward, customUp) * angularSpeed
        );
    }

    /// <summary>
    /// Adds torque in proportion to the remaining angle instead of setting the velocity. The
    /// present spin plays no part in the amount, and MaxAngularVelocity is left alone.
    /// </summary>
    public static void AddAngularVelocityTowards(
        this Rigidbody body,
        Vector3 desiredForward,
        float angularSpeed,
        Vector3? customForward = null,
        Vector3? customUp = null,
        ForceMode forceMode = ForceMode.Force
    ) =>
        body.AddAngularVelocity(
            body.Transform.CalculateAngularVectorToward(desiredForward, customForward, customUp) * angularSpeed,
            forceMode
        );

    private static Rigidbody[] Hierarchy(Rigidbody body) => body.GetComponentsInChildren<Rigidbody>();

    /// <summary>
    /// Shared loop behind the gravity and kinematic setters, which differ only in the property that
    /// set writes.
    /// </summary>
    private static void SetFlags(
        Rigidbody body,
        bool forChildren,
        bool forSelf,
        bool resetVelocity,
        Action<Rigidbody, bool> set
    )
    {
        foreach (var each in Hierarchy(body))
        {
            set(each, each.Name == body.Name ? forSelf : forChildren);
            // Clears linear velocity only; AngularVelocity keeps its value.
            if (resetVelocity)
                each.Velocity = Vector3.Zero;
        }
    }
}
