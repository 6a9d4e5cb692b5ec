namespace Vantor;

/// <summary>
/// An ordered set of members on scene objects. Authored members are added on first use without raising events. A member
/// is removed when its object is destroyed or returned to its pool.
/// </summary>
public abstract class BeingGroup<TMember> : Component
    where TMember : class
{
    /// <summary>Root of the hierarchy that <see cref="FillListByChildren"/> searches.</summary>
    [Serialized]
    private SceneObject? _parent;

    /// <summary>The tag that <see cref="FillListByChildren"/> requires.</summary>
    [Serialized]
    private string _tag = "";

    /// <summary>Clears the authored members before filling.</summary>
    [Serialized]
    private bool _clearFirst;

    private readonly List<TMember> _members = [];
    private readonly Dictionary<TMember, ISceneObjectBeing> _beings = [];
    private readonly CallbackList<Action> _countChanged = new();
    private readonly Action<ISceneObjectBeing> _whenDisposed;
    private bool _isInitialized;

    protected BeingGroup() => _whenDisposed = OnSceneObjectDisposed;

    /// <summary>Does not initialize the group, so it is 0 until the authored members are added.</summary>
    public int Count => _beings.Count;

    protected List<TMember> Members
    {
        get
        {
            EnsureInitialized();
            return _members;
        }
    }

    protected abstract string MemberKind { get; }

    protected CallbackList<Action> CountChanged => _countChanged;

    public void EnsureInitialized()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        JoinInitial();
    }

    /// <summary>Adds the member on the given object. An object without a matching member is skipped.</summary>
    public void AddActor(ISceneObjectBeing being)
    {
        EnsureInitialized();
        if (MemberOn(being) is not { } member)
            return;
        if (Join(being))
            Notify(being, member, added: true);
        else
            Log.Error($"{MemberKind} already exists!", this);
    }

    public void RemoveActor(ISceneObjectBeing being)
    {
        EnsureInitialized();
        if (MemberOn(being) is not { } member)
            return;
        if (!_beings.Remove(member, out var joined))
        {
            Log.Error("SceneObject doesn't exists!", this);
            return;
        }
        _members.Remove(member);
        joined.onAnyDispose -= _whenDisposed;
        Notify(being, member, added: false);
    }

    /// <summary>The member may already have been removed, because disposal can be reported more than once.</summary>
    public void OnSceneObjectDisposed(ISceneObjectBeing being)
    {
        if (MemberOn(being) is { } member && _beings.ContainsKey(member))
            RemoveActor(being);
    }

    /// <summary>Rebuilds the authored member list. Current members are not affected.</summary>
    public void FillListByChildren() => FillInitial(_parent!.Transform, _tag, _clearFirst);

    protected abstract TMember? MemberOn(ISceneObjectBeing being);

    protected abstract void JoinInitial();

    protected abstract void FillInitial(Transform parent, string tag, bool clearFirst);

    protected abstract void Raise(ISceneObjectBeing being, TMember member, bool added);

    protected bool Contains(TMember member)
    {
        EnsureInitialized();
        return _beings.ContainsKey(member);
    }

    protected ISceneObjectBeing BeingOf(TMember member) => _beings[member];

    /// <summary>
    /// Adds a member without raising events. Returns false if it is already in the group or the object has none.
    /// </summary>
    protected bool Join(ISceneObjectBeing? being)
    {
        if (being is null || MemberOn(being) is not { } member || !_beings.TryAdd(member, being))
            return false;
        _members.Add(member);
        being.onAnyDispose += _whenDisposed;
        return true;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        foreach (var being in _beings.Values)
            being.onAnyDispose -= _whenDisposed;
    }

    private void Notify(ISceneObjectBeing being, TMember member, bool added)
    {
        Raise(being, member, added);
        _countChanged.Raise();
    }
}
