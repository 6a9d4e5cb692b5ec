namespace Vantor;

/// <summary>Enables and disables a group of colliders together.</summary>
public interface IColliderHandler : IComponentInterface
{
    void EnableColliders();

    void DisableColliders();

    /// <summary>Replaces the list with the colliders on this object.</summary>
    void InsertCollidersOnObject();

    event Action<IColliderHandler> onEnableColliders;

    event Action<IColliderHandler> onDisableColliders;

    List<Collider> Colliders { get; }
}
