namespace Vantor;

/// <summary>Forwards each raise of a channel to its owner, between <see cref="Register"/> and <see cref="Unregister"/>.</summary>
public class EventSignalListener : ChannelListener<EventSignalContainer, EventSignal, Action>
{
    protected override Action Callback => OnInvoke;

    public void Register() => Subscribe();

    public void Unregister() => Unsubscribe();

    public virtual void OnInvoke() => onInvoked?.Invoke();
}
