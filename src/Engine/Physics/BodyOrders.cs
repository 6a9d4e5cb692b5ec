namespace Engine;

/// <summary>What a body was asked to do, until the next step does it.</summary>
internal struct BodyOrders
{
    /// <summary>Speed to gain.</summary>
    public Vector3 Push;

    /// <summary>Turning speed to gain.</summary>
    public Vector3 Spin;

    /// <summary>A turning impulse: how fast it turns the body depends on the body's inertia.</summary>
    public Vector3 Twist;

    public Vector3? Position;
    public Quaternion? Rotation;

    public readonly bool HasMove => Position is not null || Rotation is not null;

    /// <summary>Where the body is to stand; as before where nothing else was asked for.</summary>
    public readonly BodyPose From(in BodyPose now) => new(Position ?? now.Position, Rotation ?? now.Rotation);
}
