namespace Drevno;

/// <summary>Forwards one contact event (enter, stay or exit) to its subscribers.</summary>
public abstract class Collector<P> : Component, ITimedDestroyable
{
    /// <summary>
    /// Destroy the whole object once the last subscriber is removed; requires a <see cref="CollectorManager"/>.
    /// </summary>
    [Serialized]
    private bool destroyOnZeroListener = true;

    /// <summary>Seconds from losing the last subscriber to the destruction.</summary>
    [Serialized]
    private float destroyTime = 0.1f;

    private readonly CallbackList<Action<P>> collectionCallback = new();
    private bool goingToBeDestroyed;

    public float DestroyTime
    {
        get => destroyTime;
        set => destroyTime = value;
    }

    /// <summary>Also cancels a pending destruction.</summary>
    public void Assign(Action<P> callback)
    {
        collectionCallback.Add(callback);
        if (goingToBeDestroyed)
            CollectorManager.Instance?.RemoveTimedDestroyable(this);
        goingToBeDestroyed = false;
    }

    public void UnAssign(Action<P> callback)
    {
        if (collectionCallback.Count == 0)
            return;
        collectionCallback.Remove(callback);
        if (collectionCallback.Count > 0 || !destroyOnZeroListener || CollectorManager.Instance is not { } manager)
            return;
        manager.AssignTimedDestroyable(this);
        goingToBeDestroyed = true;
    }

    public void Invoke(P data) => collectionCallback.Raise(data);
}
