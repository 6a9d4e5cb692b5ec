namespace Vantor;

/// <summary>A signal with one argument.</summary>
public class EventSignal<T1> : CallbackSignal<Action<T1>>, IEventSignal<T1>
{
    public virtual void Raise(T1 arg) => Callbacks.Raise(arg);

    public virtual void ClearAll() => Clear();
}
