namespace Vantor;

/// <summary>Tells whose collider it stands beside.</summary>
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
