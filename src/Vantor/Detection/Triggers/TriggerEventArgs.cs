namespace Vantor;

/// <summary>What entered or left a trigger, and to whom it belongs.</summary>
public readonly record struct TriggerEventArgs
{
    public BaseTriggerDetector Detector { get; init; }

    public IColliderOwnerPointer? ColliderOwnerPointer { get; init; }

    public Collider OtherCollider { get; init; }

    public bool HasCollidedMain { get; init; }

    public IMainBehaviour? CollidedMain { get; init; }

    /// <summary>Where the tags of what was met are read.</summary>
    public ITagContainer? OwnerTagContainer { get; init; }

    public SceneObject? CollidedSceneObject { get; init; }
}
