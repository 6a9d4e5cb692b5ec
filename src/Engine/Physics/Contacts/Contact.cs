namespace Engine;

/// <summary>A contact between two colliders, from the perspective of one of them.</summary>
/// <param name="Other">The other collider.</param>
/// <param name="Own">The collider on the side being notified.</param>
/// <param name="Point">The first contact point.</param>
/// <param name="Normal">Points away from the other collider; zero for triggers.</param>
/// <param name="RelativeVelocity">The other body's velocity relative to this one; on enter, before the impact.</param>
public readonly record struct Contact(
    Collider Other,
    Collider Own,
    Vector3 Point,
    Vector3 Normal,
    Vector3 RelativeVelocity
)
{
    /// <summary>The transform of the other collider's body, or the collider's own if it has no body.</summary>
    public Transform OtherRoot => Other.AttachedRigidbody?.Transform ?? Other.Transform;
}
