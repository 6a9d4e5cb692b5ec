/*
 * Ties an owner's replaceable onInvoked callback to one engine event. The sealed classes supply
 * OnInvoke as the delegate and expose Subscribe and Unsubscribe publicly; the base remembers the
 * event, so unsubscribing needs no argument. An event raise reaches OnInvoke, which calls whatever
 * onInvoked holds then, or nothing if it is null.
 */
namespace Vantor;

/// <summary>Manages a subscription to one engine event at a time.</summary>
public abstract class BaseEngineEventListener<TEvent, TCallback>
    where TEvent : BaseEngineEvent<TCallback>
    where TCallback : Delegate
{
    private TEvent? _engineEvent;

    /// <summary>The owner's callback, read on each invocation.</summary>
    public TCallback? onInvoked;

    protected abstract TCallback Callback { get; }

    protected void Subscribe(TEvent? engineEvent)
    {
        // While an event is held, a second one is ignored rather than swapped in, so unsubscribe
        // before changing events.
        if (_engineEvent is not null || engineEvent is null)
            return;
        _engineEvent = engineEvent;
        engineEvent.AddListener(Callback);
    }

    protected void Unsubscribe()
    {
        // Callback builds a new delegate here, equal to the added one because target and method
        // match.
        _engineEvent?.RemoveListener(Callback);
        _engineEvent = null;
    }
}

public sealed class EngineEventListener : BaseEngineEventListener<EngineEvent, Action>
{
    protected override Action Callback => OnInvoke;

    public void Register(EngineEvent? engineEvent) => Subscribe(engineEvent);

    public void Unregister() => Unsubscribe();

    public void OnInvoke() => onInvoked?.Invoke();
}

public sealed class EngineEventListener<T> : BaseEngineEventListener<EngineEvent<T>, Action<T>>
{
    protected override Action<T> Callback => OnInvoke;

    public void RegisterTry(EngineEvent<T>? engineEvent) => Subscribe(engineEvent);

    public void UnregisterTry() => Unsubscribe();

    public void OnInvoke(T value) => onInvoked?.Invoke(value);
}
