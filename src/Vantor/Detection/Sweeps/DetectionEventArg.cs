namespace Vantor;

/// <summary>One sampled pose of a sweep, in world space.</summary>
public readonly record struct DetectionTransform(Vector3 position, Quaternion rotation);

/// <param name="HitPoint">The point of the hit collider closest to the pose.</param>
/// <param name="FrameDirection">The movement since the previous pass; in the first pass, from the world origin.</param>
public readonly record struct HitFrameInfo(
    Transform? Root,
    Vector3 HitFrameCenter,
    Vector3 HitPoint,
    Vector3 FrameDirection
);

/// <summary>One collider found by a sweep.</summary>
/// <param name="ColliderOwnerTransform">The owner's root, or the collider's own transform when it has no owner.</param>
public readonly record struct DetectionEventArg(
    IMainBehaviour? ColliderOwner,
    Collider Collider,
    DetectionTransform DetectionTransform,
    Transform ColliderOwnerTransform,
    HitFrameInfo HitFrameInfo
);
