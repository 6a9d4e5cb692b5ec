/*
 * Forwards to the current signal, if any; ClearAllListeners goes through ClearAll, which a signal
 * type can override separately from Clear.
 */
namespace Vantor;

/// <summary>A channel with two arguments.</summary>
public abstract class EventSignalContainer<T1, T2, TEventSignal> : SignalChannel<TEventSignal, Action<T1, T2>>
    where TEventSignal : EventSignal<T1, T2>, new()
{
    public void Raise(T1 arg1, T2 arg2) => Signal?.Raise(arg1, arg2);

    public void Clear() => Signal?.Clear();

    public override void ClearAllListeners() => Signal?.ClearAll();
}
