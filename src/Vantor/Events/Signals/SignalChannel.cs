namespace Vantor;

/// <summary>What all channels share. A channel that was given no signal ignores everything.</summary>
public abstract class SignalChannel<TSignal, TCallback> : BaseEventSignalContainer
    where TSignal : CallbackSignal<TCallback>, new()
    where TCallback : Delegate
{
    protected TSignal? Signal { get; private set; } = new();

    /// <summary>Whether any callback is registered.</summary>
    public bool HasListeners => Signal is { HasCallbacks: true };

    public void Register(TCallback callback) => Signal?.Register(callback);

    /// <summary>Removes the latest registration of an equal callback.</summary>
    public void Unregister(TCallback callback) => Signal?.Unregister(callback);

    /// <summary>Holds another signal; subscribers of the old one are dropped, not carried over.</summary>
    public void SetEventSignal(TSignal? signal)
    {
        Signal?.Clear();
        Signal = signal;
    }
}
