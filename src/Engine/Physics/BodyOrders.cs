namespace Engine;

/// <summary>The forces and moves requested for a body, applied by the next step.</summary>
internal struct BodyOrders
{
    /// <summary>The velocity change.</summary>
    public Vector3 Push;

    /// <summary>The angular velocity change.</summary>
    public Vector3 Spin;

    /// <summary>An angular impulse; its effect depends on the body's inertia.</summary>
    public Vector3 Twist;

    public Vector3? Position;
    public Quaternion? Rotation;

    public readonly bool HasMove => Position is not null || Rotation is not null;

    /// <summary>The target pose; the current position or rotation where no move was requested.</summary>
    public readonly BodyPose From(in BodyPose now) => new(Position ?? now.Position, Rotation ?? now.Rotation);
}
