namespace Vantor;

/// <summary>
/// Keyed events with a return value. All handlers run and the last result is returned, or the default value if there
/// are none.
/// </summary>
public abstract class OrdynReturnEventRegistry<TReturn>
    : KeyedEvents<OrdynReturnEventRegistry<TReturn>, Func<OrdynSenderArgs, TReturn>>
{
    public static TReturn? Raise(string key) => RaiseAt(null, key);

    public static TReturn? Raise(IMainBehaviour? main, string key) => main is null ? default : RaiseAt(main, key);

    public static TReturn? TryRaise(IMainBehaviour? main, string key) => Raise(main, key);

    internal static TReturn? RaiseAt(IMainBehaviour? main, string key)
    {
        TReturn? result = default;
        foreach (var handler in Subscribers(main, key))
            result = handler(new(main, key));
        return result;
    }
}

/// <summary>Keyed events with one argument and a return value. Handlers do not receive the sender.</summary>
public abstract class OrdynReturnEventRegistry<TArg1, TReturn>
    : KeyedEvents<OrdynReturnEventRegistry<TArg1, TReturn>, Func<TArg1, TReturn>>
{
    public static TReturn? Raise(string key, TArg1 arg1) => RaiseAt(null, key, arg1);

    public static TReturn? Raise(IMainBehaviour? main, string key, TArg1 arg1) =>
        main is null ? default : RaiseAt(main, key, arg1);

    public static TReturn? TryRaise(IMainBehaviour? main, string key, TArg1 arg1) => Raise(main, key, arg1);

    internal static TReturn? RaiseAt(IMainBehaviour? main, string key, TArg1 arg1)
    {
        TReturn? result = default;
        foreach (var handler in Subscribers(main, key))
            result = handler(arg1);
        return result;
    }
}

/// <summary>Keyed events with two arguments and a return value.</summary>
public abstract class OrdynReturnEventRegistry<TArg1, TArg2, TReturn>
    : KeyedEvents<OrdynReturnEventRegistry<TArg1, TArg2, TReturn>, Func<TArg1, TArg2, TReturn>>
{
    public static TReturn? Raise(string key, TArg1 arg1, TArg2 arg2) => RaiseAt(null, key, arg1, arg2);

    public static TReturn? Raise(IMainBehaviour? main, string key, TArg1 arg1, TArg2 arg2) =>
        main is null ? default : RaiseAt(main, key, arg1, arg2);

    public static TReturn? TryRaise(IMainBehaviour? main, string key, TArg1 arg1, TArg2 arg2) =>
        Raise(main, key, arg1, arg2);

    internal static TReturn? RaiseAt(IMainBehaviour? main, string key, TArg1 arg1, TArg2 arg2)
    {
        TReturn? result = default;
        foreach (var handler in Subscribers(main, key))
            result = handler(arg1, arg2);
        return result;
    }
}
