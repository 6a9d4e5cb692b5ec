namespace Vantor;

/// <summary>
/// An ordered set of mains. Authored members are added on first use without raising events. Destroyed members are
/// removed.
/// </summary>
public abstract class MainGroup<TMember, TAuthored> : Component
    where TMember : class, IMainBehaviour
    where TAuthored : MainBehaviour, TMember
{
    [Serialized]
    private List<TAuthored> _actorList = [];

    /// <summary>Entered and immediately exited for each member before any of them begins.</summary>
    [Serialized]
    private MonoStateComponent? _beginOperation;

    [Serialized]
    private VariableField<IScriptableObjectPoolCVK, IScriptableObjectPool> _soPool = new(forceGlobal: true);

    /// <summary>Gathers the members under <see cref="_fillParent"/> when the group is created.</summary>
    [Serialized]
    private bool _fillAtAwake;

    [Serialized]
    private Transform? _fillParent;

    [Serialized]
    private string _mustIncludeTag = "";

    /// <summary>Empties the list before it is filled from the children.</summary>
    [Serialized]
    private bool _clearFirstFill;

    private readonly List<TMember> _members = [];
    private readonly HashSet<TMember> _memberSet = [];
    private readonly Action<IMainBehaviour> _whenDestroyed;
    private bool _isInitialized;

    private protected readonly CallbackList<Action<TMember>> Added = new();
    private protected readonly CallbackList<Action<TMember>> Removed = new();
    private protected readonly CallbackList<Action> CountChanged = new();

    protected MainGroup() => _whenDestroyed = WhenMemberDestroyed;

    /// <summary>Does not initialize the group, so it is 0 until the authored members are added.</summary>
    public int Count => _memberSet.Count;

    public bool HasOperation => Alive(_beginOperation);

    protected List<TMember> Members
    {
        get
        {
            EnsureInitialized();
            return _members;
        }
    }

    public void EnsureInitialized()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        foreach (var member in _actorList)
            Take(member);
    }

    /// <summary>Rebuilds the authored member list. Current members are not affected.</summary>
    public void FillListByChildren() => FillListByChildren(_fillParent!, _mustIncludeTag, _clearFirstFill);

    public void FillListByChildren(Transform fillParent, string mustIncludeTag, bool clearFirst)
    {
        if (clearFirst)
            _actorList.Clear();
        foreach (var member in fillParent.GetComponentsInChildren<TAuthored>(includeInactive: true))
            if (member.SceneObject.CarriesTag<TagContainer>(mustIncludeTag))
                _actorList.Add(member);
    }

    /// <summary>
    /// Iterates in insertion order. The action may remove members; those not yet visited are skipped.
    /// </summary>
    public void ForEach(Action<TMember> action)
    {
        foreach (var member in Members.ToArray())
            if (_memberSet.Contains(member))
                action(member);
    }

    protected bool Contains(TMember member)
    {
        EnsureInitialized();
        return _memberSet.Contains(member);
    }

    protected void Add(TMember member)
    {
        if (Contains(member))
        {
            Log.Error("Actor already exists!", this);
            return;
        }
        Take(member);
        Raise(Added, member);
        // A handler may already have removed it.
        if (_memberSet.Contains(member))
            OnAdded(member);
    }

    protected void Remove(TMember member)
    {
        if (!Contains(member))
        {
            Log.Error("Actor doesn't exists!", this);
            return;
        }
        _memberSet.Remove(member);
        _members.Remove(member);
        Release(member);
        Raise(Removed, member);
    }

    protected void InitializeAll() => ForEach(static member => member.InitializeIfNot());

    protected void BeginAll()
    {
        if (Alive(_beginOperation))
        {
            if (_beginOperation is IInitializedSubState { IsInitialized: false } state)
            {
                _soPool.Get(null);
                state.Initialize(_soPool.Value);
            }
            ForEach(_beginOperation.CheckoutInstant);
        }
        ForEach(static member => member.BeginIfNot());
    }

    protected void StopAll() => ForEach(static member => member.StopIfNot());

    protected virtual void OnAdded(TMember member) { }

    protected virtual void Release(TMember member) => member.onDestroyMain -= _whenDestroyed;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (_fillAtAwake)
            FillListByChildren();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        foreach (var member in _members)
            Release(member);
    }

    private void WhenMemberDestroyed(IMainBehaviour main)
    {
        if (main is TMember member && _memberSet.Contains(member))
            Remove(member);
    }

    private void Take(TMember member)
    {
        if (!_memberSet.Add(member))
            return;
        _members.Add(member);
        member.onDestroyMain += _whenDestroyed;
    }

    private void Raise(CallbackList<Action<TMember>> handlers, TMember member)
    {
        handlers.Raise(member);
        CountChanged.Raise();
    }
}
