/*
 * Raises through the inherited callback list, and ClearAll empties it without keeping any
 * callback.
 */
namespace Vantor;

/// <summary>A signal with two arguments.</summary>
public class EventSignal<T1, T2> : CallbackSignal<Action<T1, T2>>, IEventSignal<T1, T2>
{
    public void Raise(T1 arg1, T2 arg2) => Callbacks.Raise(arg1, arg2);

    public virtual void ClearAll() => Clear();
}
