namespace Vantor;

/// <summary>The callback list shared by all signal types, which differ only in their arguments.</summary>
public abstract class CallbackSignal<TCallback> : BaseEventSignal
    where TCallback : Delegate
{
    protected readonly CallbackList<TCallback> Callbacks = new();

    public bool HasCallbacks => Callbacks.Count > 0;

    public virtual void Register(TCallback callback) => Callbacks.Add(callback);

    public virtual void Unregister(TCallback callback) => Callbacks.Remove(callback);

    public override void Clear() => Callbacks.Clear();
}
