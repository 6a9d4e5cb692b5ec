namespace Engine;

/// <summary>Runs the calls authored in content, then the handlers added in code; those of destroyed objects are skipped.</summary>
public class EngineEvent : BaseEngineEvent<Action>
{
    public void Invoke()
    {
        RunCalls();
        foreach (var handler in Handlers)
            if (IsLive(handler))
                handler();
    }
}

/// <summary>
/// An event with an argument, which is passed to the handlers and to authored calls that have no argument of their own.
/// </summary>
public class EngineEvent<T> : BaseEngineEvent<Action<T>>
{
    public void Invoke(T value)
    {
        // Authored calls take the value boxed.
        if (HasCalls)
            RunCalls(value, typeof(T));
        foreach (var handler in Handlers)
            if (IsLive(handler))
                handler(value);
    }
}
