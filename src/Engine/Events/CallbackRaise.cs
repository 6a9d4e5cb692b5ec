namespace Engine;

/// <summary>Invokes a snapshot of a list's handlers with the given arguments.</summary>
public static class CallbackRaise
{
    public static void Raise(this CallbackList<Action> handlers)
    {
        foreach (var handler in handlers)
            handler();
    }

    public static void Raise<T>(this CallbackList<Action<T>> handlers, T argument)
    {
        foreach (var handler in handlers)
            handler(argument);
    }

    public static void Raise<T1, T2>(this CallbackList<Action<T1, T2>> handlers, T1 first, T2 second)
    {
        foreach (var handler in handlers)
            handler(first, second);
    }

    public static void Raise<T1, T2, T3>(this CallbackList<Action<T1, T2, T3>> handlers, T1 first, T2 second, T3 third)
    {
        foreach (var handler in handlers)
            handler(first, second, third);
    }
}
