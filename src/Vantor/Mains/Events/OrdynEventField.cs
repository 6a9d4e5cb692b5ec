namespace Vantor;

/// <summary>References a keyed event without arguments.</summary>
public sealed class OrdynEventField : BaseOrdynEventField<OrdynEventRegistry, Action<OrdynSenderArgs>>
{
    public void Raise(IMainBehaviour? selfMain)
    {
        foreach (var main in Targets(selfMain))
            OrdynEventRegistry.RaiseAt(main, EventName);
    }
}

/// <summary>References a keyed event with one argument, which can also be sent to a group of mains.</summary>
public sealed class OrdynEventField<TArg1>
    : BaseOrdynEventField<OrdynEventRegistry<TArg1>, Action<OrdynSenderArgs, TArg1>>
{
    [Serialized]
    private GenericKey? _groupKey;

    protected override GenericKey? GroupKey => _groupKey;

    public void Raise(IMainBehaviour? selfMain, TArg1 arg1)
    {
        foreach (var main in Targets(selfMain))
            OrdynEventRegistry<TArg1>.RaiseAt(main, EventName, arg1);
    }
}

/// <summary>References a keyed event with two arguments.</summary>
public sealed class OrdynEventField<TArg1, TArg2>
    : BaseOrdynEventField<OrdynEventRegistry<TArg1, TArg2>, Action<OrdynSenderArgs, TArg1, TArg2>>
{
    public void Raise(IMainBehaviour? selfMain, TArg1 arg1, TArg2 arg2)
    {
        foreach (var main in Targets(selfMain))
            OrdynEventRegistry<TArg1, TArg2>.RaiseAt(main, EventName, arg1, arg2);
    }
}
