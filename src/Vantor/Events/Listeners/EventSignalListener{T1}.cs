namespace Vantor;

/// <summary>Forwards each raise of a channel with one argument to its owner, while registered.</summary>
public class EventSignalListener<T1, TEventSignal, TEventSignalContainer>
    : ChannelListener<TEventSignalContainer, TEventSignal, Action<T1>>
    where TEventSignal : EventSignal<T1>, new()
    where TEventSignalContainer : EventSignalContainer<T1, TEventSignal>
{
    protected override Action<T1> Callback => OnInvoke;

    public void RegisterTry() => Subscribe();

    public void UnregisterTry() => Unsubscribe();

    public void OnInvoke(T1 arg) => onInvoked?.Invoke(arg);
}
