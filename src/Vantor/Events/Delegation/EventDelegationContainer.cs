namespace Vantor;

/// <summary>
/// Holds a barrier for the lifetime of the asset. Subscribe to its events through <see cref="EventDelegation"/>.
/// </summary>
public class EventDelegationContainer : BaseEventDelegationContainer<EventDelegation, IEventDelegator>
{
    /// <summary>Cannot be replaced during a run.</summary>
    public EventDelegation EventDelegation
    {
        get => Barrier;
        set => Replace(value);
    }

    public bool Start() => Barrier.Start();
}

/// <summary>Holds a barrier with a start argument.</summary>
public abstract class EventDelegationContainer<T1>
    : BaseEventDelegationContainer<EventDelegation<T1>, IEventDelegator<T1>>
{
    public event Action<T1> onStart
    {
        add => Barrier.onStart += value;
        remove => Barrier.onStart -= value;
    }

    public event Action<T1> onComplete
    {
        add => Barrier.onComplete += value;
        remove => Barrier.onComplete -= value;
    }

    public event Action<T1> onCanceled
    {
        add => Barrier.onCanceled += value;
        remove => Barrier.onCanceled -= value;
    }

    public void SetEventDelegation(EventDelegation<T1> eventDelegation) => Replace(eventDelegation);

    public bool Start(T1 startValue) => Barrier.Start(startValue);
}
