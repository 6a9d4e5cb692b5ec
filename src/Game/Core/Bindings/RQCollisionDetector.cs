/*
 * Custom accessors keep enter and exit listeners in two separate callback lists. A listener must
 * therefore be removed from the same event it was added to, or it stays in its list.
 */
namespace Game;

/// <summary>Accepts collision listeners but reports no contacts; <see cref="CollisionDetector"/> does.</summary>
public sealed class RQCollisionDetector : Component
{
    private readonly CallbackList<Action<CollisionEventArgs>> _collisionEnter = new();
    private readonly CallbackList<Action<CollisionEventArgs>> _collisionExit = new();

    public event Action<CollisionEventArgs> onCollisionEnter
    {
        add => _collisionEnter.Add(value);
        remove => _collisionEnter.Remove(value);
    }

    public event Action<CollisionEventArgs> onCollisionExit
    {
        add => _collisionExit.Add(value);
        remove => _collisionExit.Remove(value);
    }
}
