namespace Vantor;

/// <summary>Switches a group of colliders on and off together.</summary>
public interface IColliderHandler : IComponentInterface
{
    void EnableColliders();

    void DisableColliders();

    /// <summary>Takes the colliders of its own object in place of those it had.</summary>
    void InsertCollidersOnObject();

    event Action<IColliderHandler> onEnableColliders;

    event Action<IColliderHandler> onDisableColliders;

    List<Collider> Colliders { get; }
}
