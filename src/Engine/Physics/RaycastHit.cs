namespace Engine;

/// <summary>Where a ray or a swept shape hit a collider.</summary>
public readonly record struct RaycastHit(Collider? Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public Transform? Transform => Collider?.Transform;

    public Rigidbody? Rigidbody => Collider?.AttachedRigidbody;

    /// <summary>The transform of the collider's body, or the collider's own if it has no body.</summary>
    public Transform? Root => Rigidbody?.Transform ?? Transform;
}
