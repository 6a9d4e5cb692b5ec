namespace Vantor;

/// <summary>Base class of all channels. A channel whose signal is null ignores all calls.</summary>
public abstract class SignalChannel<TSignal, TCallback> : BaseEventSignalContainer
    where TSignal : CallbackSignal<TCallback>, new()
    where TCallback : Delegate
{
    protected TSignal? Signal { get; private set; } = new();

    /// <summary>Whether any callback is registered.</summary>
    public bool HasListeners => Signal is { HasCallbacks: true };

    public void Register(TCallback callback) => Signal?.Register(callback);

    /// <summary>Removes the most recent registration of an equal callback.</summary>
    public void Unregister(TCallback callback) => Signal?.Unregister(callback);

    /// <summary>Replaces the signal. Subscribers of the old signal are removed, not transferred.</summary>
    public void SetEventSignal(TSignal? signal)
    {
        Signal?.Clear();
        Signal = signal;
    }
}
