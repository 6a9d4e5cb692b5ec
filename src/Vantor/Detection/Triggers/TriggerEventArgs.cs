namespace Vantor;

/// <summary>The collider that entered or exited a trigger, and its owner.</summary>
public readonly record struct TriggerEventArgs
{
    public BaseTriggerDetector Detector { get; init; }

    public IColliderOwnerPointer? ColliderOwnerPointer { get; init; }

    public Collider OtherCollider { get; init; }

    public bool HasCollidedMain { get; init; }

    public IMainBehaviour? CollidedMain { get; init; }

    /// <summary>The source of the owner's tags.</summary>
    public ITagContainer? OwnerTagContainer { get; init; }

    public SceneObject? CollidedSceneObject { get; init; }
}
