namespace Vantor;

/// <summary>One collider found by a polling detector, and its owner.</summary>
public record struct DetectionArgs
{
    public SceneObject OtherSceneObject;
    public Vector3 DetectionPoint;
    public bool HasCollider;
    public Collider OtherCollider;
    public bool HasMain;
    public IMainBehaviour? OtherMain;
    public bool HasColliderOwnerPointer;
    public IColliderOwnerPointer? ColliderOwnerPointer;

    /// <summary>Only an owner pointer on the collider's object gives the detection a main.</summary>
    public static DetectionArgs Of(Collider collider)
    {
        var pointer = collider.GetComponent<IColliderOwnerPointer>();
        return new DetectionArgs
        {
            OtherSceneObject = collider.SceneObject,
            DetectionPoint = collider.Transform.Position,
            HasCollider = true,
            OtherCollider = collider,
            HasMain = pointer is { OwnerIsMainBehaviour: true },
            OtherMain = pointer?.Owner,
            HasColliderOwnerPointer = pointer is not null,
            ColliderOwnerPointer = pointer,
        };
    }
}
