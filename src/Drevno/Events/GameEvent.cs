namespace Drevno;

/// <summary>An asset that represents a game event. Listener components are notified before instant listeners.</summary>
public sealed class GameEvent : DataAsset
{
    [Serialized]
    public bool DebugLog;

    private readonly List<GameEventListener> listeners = [];
    private readonly ObjectEvent instantListeners = new();

    // The event's own list can't report whether a removal found its callback.
    private readonly List<Action<object?>> _instantCallbacks = [];

    // A raise iterates over this list, which is safe even if a response enables or disables a listener.
    private readonly CallbackList<Action<GameEvent, object?>> _responses = new();

    public int ListenerCount => listeners.Count + _instantCallbacks.Count;

    public void Raise(object? arg)
    {
        if (DebugLog)
            Log.Info("Event fired : " + Name, this);
        _responses.Raise(this, arg);
        instantListeners.Invoke(arg);
    }

    public void RegisterListener(GameEventListener listener)
    {
        if (listeners.Contains(listener))
            return;
        listeners.Add(listener);
        _responses.Add(listener.OnEventRaised);
    }

    public void UnregisterListener(GameEventListener listener)
    {
        if (listeners.Remove(listener))
            _responses.Remove(listener.OnEventRaised);
    }

    public void AddInstantListener(Action<object?> callback)
    {
        _instantCallbacks.Add(callback);
        instantListeners.AddListener(callback);
    }

    public void RemoveInstantListener(Action<object?> callback)
    {
        if (_instantCallbacks.Remove(callback))
            instantListeners.RemoveListener(callback);
    }

    /// <summary>The live list, not a copy.</summary>
    public IReadOnlyList<GameEventListener> GetListeners() => listeners;
}
