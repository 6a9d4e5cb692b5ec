namespace Vantor;

/// <summary>Identifies the owner of the collider on the same object.</summary>
public interface IColliderOwnerPointer : IComponentInterface
{
    void SetInitialOwner(MainBehaviour owner);

    void SetOwner(IMainBehaviour? main);

    void SetOwner(SceneObject ownerSceneObject);

    IMainBehaviour? Owner { get; }

    SceneObject? OwnerSceneObject { get; }

    /// <summary>The owner at the end of the chain: an owner may itself belong to another main.</summary>
    IMainBehaviour? GetFinalOwner();

    SceneObject? GetFinalSceneObjectOwner();

    bool OwnerIsMainBehaviour { get; }
}
