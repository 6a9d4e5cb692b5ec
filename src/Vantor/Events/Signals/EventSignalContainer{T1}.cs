/*
 * Forwards to the current signal, if any; Raise is virtual, so a derived channel can intercept the
 * argument first.
 */
namespace Vantor;

/// <summary>A channel with one argument.</summary>
public abstract class EventSignalContainer<T1, TEventSignal> : SignalChannel<TEventSignal, Action<T1>>
    where TEventSignal : EventSignal<T1>, new()
{
    public virtual void Raise(T1 arg) => Signal?.Raise(arg);

    public void Clear() => Signal?.Clear();

    public override void ClearAllListeners() => Signal?.ClearAll();
}
