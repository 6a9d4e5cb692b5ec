namespace Engine;

/// <summary>Two colliders that touch, as one of them sees it.</summary>
/// <param name="Other">The other collider.</param>
/// <param name="Own">The collider on the side that is told.</param>
/// <param name="Point">Where they touch first.</param>
/// <param name="Normal">Out of the other collider; zero for triggers.</param>
/// <param name="RelativeVelocity">Speed of the other body as seen from one's own, for an enter just before the impact.</param>
public readonly record struct Contact(
    Collider Other,
    Collider Own,
    Vector3 Point,
    Vector3 Normal,
    Vector3 RelativeVelocity
)
{
    /// <summary>The transform of the other collider's body, or its own when it has none.</summary>
    public Transform OtherRoot => Other.AttachedRigidbody?.Transform ?? Other.Transform;
}
