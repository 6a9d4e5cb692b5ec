namespace Vantor;

/// <summary>Keyed events without arguments.</summary>
public abstract class OrdynEventRegistry : KeyedEvents<OrdynEventRegistry, Action<OrdynSenderArgs>>
{
    public static void Raise(string key) => RaiseAt(null, key);

    public static void Raise(IMainBehaviour? main, string key)
    {
        if (main is not null)
            RaiseAt(main, key);
    }

    public static void TryRaise(IMainBehaviour? main, string key) => Raise(main, key);

    internal static void RaiseAt(IMainBehaviour? main, string key) =>
        Subscribers(main, key).Raise(new OrdynSenderArgs(main, key));
}

/// <summary>Keyed events with one argument.</summary>
public abstract class OrdynEventRegistry<TArg1> : KeyedEvents<OrdynEventRegistry<TArg1>, Action<OrdynSenderArgs, TArg1>>
{
    public static void Raise(string key, TArg1 arg1) => RaiseAt(null, key, arg1);

    public static void Raise(IMainBehaviour? main, string key, TArg1 arg1)
    {
        if (main is not null)
            RaiseAt(main, key, arg1);
    }

    public static void TryRaise(IMainBehaviour? main, string key, TArg1 arg1) => Raise(main, key, arg1);

    internal static void RaiseAt(IMainBehaviour? main, string key, TArg1 arg1) =>
        Subscribers(main, key).Raise(new OrdynSenderArgs(main, key), arg1);
}

/// <summary>Keyed events with two arguments.</summary>
public abstract class OrdynEventRegistry<TArg1, TArg2>
    : KeyedEvents<OrdynEventRegistry<TArg1, TArg2>, Action<OrdynSenderArgs, TArg1, TArg2>>
{
    public static void Raise(string key, TArg1 arg1, TArg2 arg2) => RaiseAt(null, key, arg1, arg2);

    public static void Raise(IMainBehaviour? main, string key, TArg1 arg1, TArg2 arg2)
    {
        if (main is not null)
            RaiseAt(main, key, arg1, arg2);
    }

    public static void TryRaise(IMainBehaviour? main, string key, TArg1 arg1, TArg2 arg2) =>
        Raise(main, key, arg1, arg2);

    internal static void RaiseAt(IMainBehaviour? main, string key, TArg1 arg1, TArg2 arg2) =>
        Subscribers(main, key).Raise(new OrdynSenderArgs(main, key), arg1, arg2);
}
