/*
 * Exposes registering and clearing of callbacks for zero, one or two arguments; raising is left to
 * the implementing signal classes.
 */
namespace Vantor;

public interface IEventSignal
{
    void Register(Action callback);
    void Unregister(Action callback);
    void ClearAllListeners();
}

public interface IEventSignal<T1>
{
    void Register(Action<T1> callback);
    void Unregister(Action<T1> callback);
    void ClearAll();
}

public interface IEventSignal<T1, T2>
{
    void Register(Action<T1, T2> callback);
    void Unregister(Action<T1, T2> callback);
    void ClearAll();
}
