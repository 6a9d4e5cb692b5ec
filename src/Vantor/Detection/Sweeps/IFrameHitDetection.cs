namespace Vantor;

/// <summary>Finds what a moving volume touches along the whole path of one attack.</summary>
public interface IFrameHitDetection
{
    /// <summary>Raised for the first hit on each owner root.</summary>
    event Action<DetectionEventArg> onUniqueMainHit;

    event Action<DetectionEventArg> onMainHit;

    IReadOnlyDictionary<Collider, DetectionEventArg> UniqueHits { get; }

    IReadOnlyDictionary<Transform, Collider> UniqueRoots { get; }

    IReadOnlyDictionary<Collider, Transform> ColliderToUniqueRoots { get; }

    IReadOnlySet<Collider> IgnoredColliders { get; }

    /// <summary>Call once, before the first pass.</summary>
    void Initialize();

    void UpdateIgnoredColliders(IEnumerable<Collider> colliders);

    /// <summary>Resolves the attacker and the variables behind the settings.</summary>
    void UpdateParameters(IVariableBlackboard? bb, IRelationObject? relationObject);

    /// <summary>Samples a pose when the volume has moved far enough.</summary>
    void UpdateHitFrameMovement(Vector3 position, Quaternion rotation, Vector3 deltaMove);

    /// <summary>Drops the poses but remembers the hits.</summary>
    void CheckoutHitFramesEnd();

    /// <summary>Queries every sampled pose.</summary>
    void UpdateHitFrameDetection();

    void Reset();
}
