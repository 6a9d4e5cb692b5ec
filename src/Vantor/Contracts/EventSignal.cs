namespace Vantor;

public abstract class BaseEventSignal;

public interface IEventSignal
{
    void Register(Action callback);

    void Unregister(Action callback);

    void ClearAllListeners();
}

/// <summary>An object that is told of every raise.</summary>
public interface IEventSignalListener
{
    void OnInvoked();
}

public record struct EventSignalRegisterArgs(bool DoNotClear);

/// <summary>A signal without argument: callbacks first, then listener objects.</summary>
public class EventSignal : BaseEventSignal, IEventSignal
{
    private readonly CallbackList<Action> _raised = new();

    public virtual void Register(Action callback) => _raised.Add(callback);

    public virtual void Unregister(Action callback) => _raised.Remove(callback);

    public void Register(IEventSignalListener listener, EventSignalRegisterArgs args) =>
        throw new NotImplementedException();

    public void Unregister(IEventSignalListener listener) => throw new NotImplementedException();

    /// <summary>Drops the listener objects that may be cleared; callbacks stay.</summary>
    public virtual void ClearAllListeners() => throw new NotImplementedException();

    public void ClearForced() => throw new NotImplementedException();

    public void Raise()
    {
        foreach (var callback in _raised)
            callback();
    }
}
