namespace Engine;

/// <summary>Invokes a snapshot of a list's handlers with the given arguments.</summary>
public static class CallbackRaise
{
    public static void Raise(this CallbackList<Action> handlers)
    {
        if (handlers.Only is { } only)
            only();
        else if (handlers.Count > 0)
            RaiseEach(handlers);
    }

    public static void Raise<T>(this CallbackList<Action<T>> handlers, T argument)
    {
        if (handlers.Only is { } only)
            only(argument);
        else if (handlers.Count > 0)
            RaiseEach(handlers, argument);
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

    // The loops are separate so that the two most frequent raises are small enough to be inlined. They don't use the
    // enumerator: its code is shared by all lists, and the runtime optimizes it for those with a single handler.
    private static void RaiseEach(CallbackList<Action> handlers)
    {
        var block = handlers.Hold();
        try
        {
            foreach (var handler in block.Handlers)
                handler!();
        }
        finally
        {
            handlers.Release(block);
        }
    }

    private static void RaiseEach<T>(CallbackList<Action<T>> handlers, T argument)
    {
        var block = handlers.Hold();
        try
        {
            foreach (var handler in block.Handlers)
                handler!(argument);
        }
        finally
        {
            handlers.Release(block);
        }
    }
}
