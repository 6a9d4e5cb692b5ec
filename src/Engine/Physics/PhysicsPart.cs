namespace Engine;

/// <summary>
/// A component that mirrors its object in the simulation. Changes are batched and applied before the next step or
/// query.
/// </summary>
public abstract class PhysicsPart : Component
{
    internal PhysicsPart? NextWatcher;

    internal PoseChange Pending { get; private set; }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Transform.Watch(this);
        Note(PoseChange.Settings);
    }

    protected override void WhenDisabled()
    {
        Transform.Unwatch(this);
        Pending = PoseChange.None;
        base.WhenDisabled();
    }

    internal virtual void Note(PoseChange change)
    {
        if (!IsInPlay)
            return;
        if (Pending == PoseChange.None)
            PhysicsWorld.Changed.Add(this);
        Pending |= change;
    }

    internal PoseChange TakePending()
    {
        var changes = Pending;
        Pending = PoseChange.None;
        return changes;
    }

    /// <summary>The nearest active rigidbody on an object or its ancestors.</summary>
    private protected static Rigidbody? FindBody(Transform? node)
    {
        for (; node is not null; node = node.Parent)
        for (var watcher = node.Watcher; watcher is not null; watcher = watcher.NextWatcher)
            if (watcher is Rigidbody body)
                return body;
        return null;
    }
}
