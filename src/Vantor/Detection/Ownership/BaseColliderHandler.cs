/*
 * Switches a serialized group of colliders on or off together and then notifies the subscribers of
 * that direction.
 */
namespace Vantor;

public abstract class BaseColliderHandler : Component, IColliderHandler
{
    [Serialized]
    private List<Collider> _colliders = [];

    private readonly CallbackList<Action<IColliderHandler>> _enabled = new();
    private readonly CallbackList<Action<IColliderHandler>> _disabled = new();

    public event Action<IColliderHandler> onEnableColliders
    {
        add => _enabled.Add(value);
        remove => _enabled.Remove(value);
    }

    public event Action<IColliderHandler> onDisableColliders
    {
        add => _disabled.Add(value);
        remove => _disabled.Remove(value);
    }

    public List<Collider> Colliders => _colliders;

    /// <summary>
    /// Assigns a new list, so a reference taken earlier from Colliders no longer follows this
    /// handler.
    /// </summary>
    public void InsertCollidersOnObject() => _colliders = [.. GetComponents<Collider>()];

    public void EnableColliders() => Switch(true, _enabled);

    public void DisableColliders() => Switch(false, _disabled);

    private void Switch(bool on, CallbackList<Action<IColliderHandler>> handlers)
    {
        foreach (var collider in _colliders)
            collider.Enabled = on;
        // Raised after the loop, so handlers find the colliders already switched. It is raised
        // even if the list is empty.
        handlers.Raise(this);
    }
}
