namespace Vantor;

/// <summary>
/// Things that stand on scene objects, in order of joining, each once. The authored ones join silently at the first use; a
/// member leaves when its object is destroyed or returns to its pool.
/// </summary>
public abstract class BeingGroup<TMember> : Component
    where TMember : class
{
    [Serialized]
    private SceneObject? _parent;

    [Serialized]
    private string _tag = "";

    [Serialized]
    private bool _clearFirst;

    private readonly List<TMember> _members = [];
    private readonly Dictionary<TMember, ISceneObjectBeing> _beings = [];
    private readonly CallbackList<Action> _countChanged = new();
    private readonly Action<ISceneObjectBeing> _whenDisposed;
    private bool _isInitialized;

    protected BeingGroup() => _whenDisposed = OnSceneObjectDisposed;

    /// <summary>Doesn't count as a use: 0 while the authored members haven't joined.</summary>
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

    /// <summary>Adds what stands on the being's object; an object without a fitting member is skipped.</summary>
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

    /// <summary>The member may have left already: its end can be told in more than one way.</summary>
    public void OnSceneObjectDisposed(ISceneObjectBeing being)
    {
        if (MemberOn(being) is { } member && _beings.ContainsKey(member))
            RemoveActor(being);
    }

    /// <summary>Finds the authored members anew; those who have joined already stay as they are.</summary>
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

    /// <summary>Joins without a word; false for a member, or for an object that carries none.</summary>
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
