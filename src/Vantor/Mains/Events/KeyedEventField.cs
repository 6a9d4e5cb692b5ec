namespace Vantor;

/// <summary>
/// References a keyed event at an address. Each operation applies to every table that the address selects, relative to
/// the calling main. Without a key, operations do nothing.
/// </summary>
public abstract class KeyedEventField<TRegistry, TCallback> : IOrdynEventInstaller, ICheckedContent
    where TRegistry : KeyedEvents<TRegistry, TCallback>
    where TCallback : Delegate
{
    [Serialized]
    private OrdynEventKey? _eventKey;

    [Serialized]
    private VantAssetRelationStack? _relationStack;

    private IMainBehaviour? _subscriber;

    public OrdynEventKey? EventKey => _eventKey;

    /// <summary>
    /// The field's types must match those the key declares, or subscribers would never receive the event.
    /// </summary>
    public string? ContentError
    {
        get
        {
            if (!Alive(_eventKey))
                return null;
            var types = typeof(TRegistry).GetGenericArguments().Select(TypeNames.Of).ToList();
            var returnType = HasReturnValue ? types[^1] : "";
            if (HasReturnValue)
                types.RemoveAt(types.Count - 1);
            var actual = (types.ElementAtOrDefault(0) ?? "", types.ElementAtOrDefault(1) ?? "", returnType);
            var declared = (_eventKey.Arg1Type, _eventKey.Arg2Type, _eventKey.ReturnType);
            return actual == declared ? null : $"{_eventKey.Name} carries {declared}, not {actual}";
        }
    }

    protected virtual bool HasReturnValue => false;

    protected string EventName => _eventKey!.ID;

    protected VantAssetRelationStack? RelationStack => _relationStack;

    protected virtual GenericKey? GroupKey => null;

    protected abstract OrdynEventAddressType AuthoredAddress { get; }

    /// <summary>The key can force the global table, overriding the authored address.</summary>
    private OrdynEventAddressType Address => _eventKey!.MustBeGlobal ? OrdynEventAddressType.Global : AuthoredAddress;

    public void Install(IMainBehaviour? selfMain)
    {
        foreach (var main in Targets(selfMain))
            KeyedEvents<TRegistry, TCallback>.Installed(main, EventName);
    }

    public void Register(IMainBehaviour? selfMain, TCallback callback)
    {
        foreach (var main in Targets(selfMain))
            KeyedEvents<TRegistry, TCallback>.Installed(main, EventName).Add(callback);
    }

    /// <summary>Undoes <see cref="Register"/> when given the same main and an equal callback.</summary>
    public void Unregister(IMainBehaviour? selfMain, TCallback callback)
    {
        foreach (var main in Targets(selfMain))
            KeyedEvents<TRegistry, TCallback>.Subscribers(main, EventName).Remove(callback);
    }

    /// <summary>Sets the main for <see cref="Subscribe"/> and <see cref="Unsubscribe"/>.</summary>
    internal KeyedEventField<TRegistry, TCallback> For(IMainBehaviour? subscriber)
    {
        _subscriber = subscriber;
        return this;
    }

    internal void Subscribe(TCallback callback) => Register(_subscriber, callback);

    internal void Unsubscribe(TCallback callback) => Unregister(_subscriber, callback);

    public void Remove()
    {
        if (Alive(_eventKey) && (Address & OrdynEventAddressType.Global) != 0)
            KeyedEvents<TRegistry, TCallback>.Remove(EventName);
    }

    private protected EventTargets Targets(IMainBehaviour? selfMain) =>
        Alive(_eventKey) ? new(Address, selfMain, _relationStack, GroupKey) : default;
}
