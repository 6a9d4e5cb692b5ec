namespace Engine;

/// <summary>The forces and moves requested for a body, applied by the next step.</summary>
internal struct BodyRequests
{
    public Vector3 VelocityChange;

    public Vector3 AngularVelocityChange;

    /// <summary>Its effect depends on the body's inertia.</summary>
    public Vector3 AngularImpulse;

    public Vector3? Position;
    public Quaternion? Rotation;

    public readonly bool HasMove => Position is not null || Rotation is not null;

    /// <summary>The target pose; the current position or rotation where no move was requested.</summary>
    public readonly BodyPose TargetPose(in BodyPose now) => new(Position ?? now.Position, Rotation ?? now.Rotation);
}
