namespace Vantor;

/// <summary>Manages a single subscription to a channel for the component that owns it.</summary>
public abstract class ChannelListener<TChannel, TSignal, TCallback>
    where TChannel : SignalChannel<TSignal, TCallback>
    where TSignal : CallbackSignal<TCallback>, new()
    where TCallback : Delegate
{
    [Serialized]
    private TChannel _event;

    private TCallback? _callback;
    private bool _wasRegistered;

    /// <summary>The owner's callback. It is read on each raise, so it can be replaced at any time.</summary>
    public TCallback? onInvoked;

    protected abstract TCallback Callback { get; }

    protected void Subscribe()
    {
        if (_wasRegistered)
            return;
        if (!Alive(_event))
        {
            Log.Error("Event is null, but to not break anything its handled, everything will work just fine.");
            return;
        }
        _event.Register(_callback ??= Callback);
        _wasRegistered = true;
    }

    protected void Unsubscribe()
    {
        if (!_wasRegistered)
            return;
        _event.Unregister(_callback!);
        _wasRegistered = false;
    }
}
