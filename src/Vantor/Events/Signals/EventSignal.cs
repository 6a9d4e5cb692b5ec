namespace Vantor;

/// <summary>A signal without arguments. It notifies listener objects after all callbacks.</summary>
public class EventSignal : CallbackSignal<Action>, IEventSignal
{
    /// <summary>Copy-on-write, so that a raise iterates over a snapshot.</summary>
    private KeyValuePair<IEventSignalListener, EventSignalRegisterArgs>[] _listeners = [];

    /// <summary>Registering a listener again updates its arguments and keeps its order.</summary>
    public void Register(IEventSignalListener listener, EventSignalRegisterArgs args)
    {
        var index = Array.FindIndex(_listeners, entry => entry.Key == listener);
        if (index < 0)
            _listeners = [.. _listeners, new(listener, args)];
        else
            _listeners[index] = new(listener, args);
    }

    public void Unregister(IEventSignalListener listener) => Keep(entry => entry.Key != listener);

    public void Raise()
    {
        Callbacks.Raise();
        foreach (var (listener, _) in _listeners)
            listener.OnInvoked();
    }

    /// <summary>Removes the listeners not marked DoNotClear. Callbacks are kept.</summary>
    public virtual void ClearAllListeners() => Keep(entry => entry.Value.DoNotClear);

    public void ClearForced() => Clear();

    public override void Clear()
    {
        base.Clear();
        _listeners = [];
    }

    private void Keep(Predicate<KeyValuePair<IEventSignalListener, EventSignalRegisterArgs>> predicate) =>
        _listeners = Array.FindAll(_listeners, predicate);
}
