namespace Vantor;

/// <summary>A signal without argument. Besides callbacks it tells listener objects, after all callbacks.</summary>
public class EventSignal : CallbackSignal<Action>, IEventSignal
{
    /// <summary>Replaced at each change, so that a raise walks the listeners as they stood.</summary>
    private KeyValuePair<IEventSignalListener, EventSignalRegisterArgs>[] _listeners = [];

    /// <summary>A listener that is there already keeps its place and takes the new arguments.</summary>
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

    /// <summary>Drops the listeners that don't ask to stay; callbacks stay in any case.</summary>
    public virtual void ClearAllListeners() => Keep(entry => entry.Value.DoNotClear);

    public void ClearForced() => Clear();

    public override void Clear()
    {
        base.Clear();
        _listeners = [];
    }

    private void Keep(Predicate<KeyValuePair<IEventSignalListener, EventSignalRegisterArgs>> stays) =>
        _listeners = Array.FindAll(_listeners, stays);
}
