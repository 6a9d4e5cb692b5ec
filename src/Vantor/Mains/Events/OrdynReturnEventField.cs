namespace Vantor;

/// <summary>
/// References a keyed event with a return value. Raising it returns the default value if there is no handler.
/// </summary>
public sealed class OrdynReturnEventField<TReturn>
    : BaseOrdynReturnEventField<OrdynReturnEventRegistry<TReturn>, Func<OrdynSenderArgs, TReturn>>
{
    public TReturn? Raise(IMainBehaviour? selfMain)
    {
        foreach (var main in Targets(selfMain))
            return OrdynReturnEventRegistry<TReturn>.RaiseAt(main, EventName);
        return default;
    }
}

/// <summary>References a keyed event with one argument and a return value.</summary>
public sealed class OrdynReturnEventField<TArg1, TReturn>
    : BaseOrdynReturnEventField<OrdynReturnEventRegistry<TArg1, TReturn>, Func<TArg1, TReturn>>
{
    public TReturn? Raise(IMainBehaviour? selfMain, TArg1 arg1)
    {
        foreach (var main in Targets(selfMain))
            return OrdynReturnEventRegistry<TArg1, TReturn>.RaiseAt(main, EventName, arg1);
        return default;
    }
}

/// <summary>References a keyed event with two arguments and a return value.</summary>
public sealed class OrdynReturnEventField<TArg1, TArg2, TReturn>
    : BaseOrdynReturnEventField<OrdynReturnEventRegistry<TArg1, TArg2, TReturn>, Func<TArg1, TArg2, TReturn>>
{
    public TReturn? Raise(IMainBehaviour? selfMain, TArg1 arg1, TArg2 arg2)
    {
        foreach (var main in Targets(selfMain))
            return OrdynReturnEventRegistry<TArg1, TArg2, TReturn>.RaiseAt(main, EventName, arg1, arg2);
        return default;
    }
}
