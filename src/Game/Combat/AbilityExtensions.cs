namespace Game;

/// <summary>Helpers for the users and targets of abilities.</summary>
public static class AbilityExtensions
{
    public static Vector3 MovePosition(this IMainBehaviour main) =>
        (main.TryGetDataSet<OrdynMovementDataSet>()?.MoveTransform ?? main.MovementTransform).Position;

    /// <summary>The transform that the key names on the main's blackboard, or the main's root when it has none.</summary>
    public static Transform Pivot(this IMainBehaviour main, TransformCVK? key) =>
        main.FindPivot(key) ?? main.MovementTransform;

    /// <summary>Where the main's shots start.</summary>
    public static Transform Muzzle(this IMainBehaviour main) =>
        main.TryGetDataSet<AgentShootingData>()?.bulletPivot ?? main.MovementTransform;

    /// <summary>Offers a disable, which the main's receiver may refuse. Without a template nothing happens.</summary>
    public static void OfferDisable(this IMainBehaviour main, SceneObject? disable)
    {
        if (Alive(disable))
            main.TryGetDataSet<OrdynDisableReceiverDataSet>()?.ActiveDisablePrefab = disable;
    }

    /// <summary>
    /// Adds to the velocity regardless of mass, since the same ability can hit a character or the much lighter mind.
    /// </summary>
    public static void KnockBack(this Rigidbody body, Vector3 velocity) =>
        body.AddForce(velocity, ForceMode.VelocityChange);

    public static void KnockBack(this IMainBehaviour main, Vector3 velocity) =>
        main.TryGetDataSet<OrdynMovementDataSet>()?.Rigidbody?.KnockBack(velocity);

    /// <summary>
    /// The horizontal look rotation from one point to another; null if one is directly above the other.
    /// </summary>
    public static Quaternion? LevelLook(Vector3 from, Vector3 to) =>
        (to - from) with { Y = 0 } is var direction && direction != Vector3.Zero
            ? MathUtil.LookRotation(direction)
            : null;

    /// <summary>Turns the desired look rotation, and the body with it, by a fraction of the way to face a point.</summary>
    public static void TurnToward(this OrdynMovementDataSet movement, Vector3 point, float fraction)
    {
        if (LevelLook(movement.MoveTransform.Position, point) is not { } goal)
            return;
        var current = MathUtil.Valid(movement.DesiredLookRotation);
        movement.DesiredLookRotation = Quaternion.Lerp(current, goal, Math.Clamp(fraction, 0, 1));
        movement.Rigidbody.MoveRotation(movement.DesiredLookRotation);
    }
}
