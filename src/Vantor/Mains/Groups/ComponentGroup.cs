/*
 * Fills BeingGroup with the component of type T found on each object. On first use, JoinInitial
 * subscribes to the connected scene object group if there is one, copies its current objects, then
 * adds the authored ones, all without events. Later changes in that group arrive through the two
 * connected handlers and do raise events. WhenDestroyed ends the subscription.
 */
namespace Vantor;

/// <summary>A group of components of one type. It can mirror the membership of a scene object group.</summary>
public class ComponentGroup<T> : BeingGroup<T>
    where T : class
{
    [Serialized]
    private bool _connectSceneObjectGroup;

    [Serialized]
    private SceneObjectGroup? _connectedSceneObjectGroup;

    [Serialized]
    private List<SceneObjectBeing> _initialComponentBeings = [];

    private readonly CallbackList<Action<ISceneObjectBeing, T>> _added = new();
    private readonly CallbackList<Action<ISceneObjectBeing, T>> _removed = new();
    /// <summary>
    /// Set only when JoinInitial has subscribed, so WhenDestroyed leaves the other group alone if
    /// this one was never used.
    /// </summary>
    private bool _isConnected;

    public event Action<ISceneObjectBeing, T> onComponentAdded
    {
        add => _added.Add(value);
        remove => _added.Remove(value);
    }

    public event Action<ISceneObjectBeing, T> onComponentRemoved
    {
        add => _removed.Add(value);
        remove => _removed.Remove(value);
    }

    public event Action onComponentCountChanged
    {
        add => CountChanged.Add(value);
        remove => CountChanged.Remove(value);
    }

    public bool ConnectSceneObjectGroup => _connectSceneObjectGroup;

    public IReadOnlyList<T> ComponentList => Members;

    protected override string MemberKind => "Component";

    public bool ContainsComponent(T component) => Contains(component);

    public void OnAddedToConnectedSceneObjectGroup(ISceneObjectBeing being) => AddActor(being);

    /// <summary>
    /// Goes through OnSceneObjectDisposed because it checks membership first. An object without a
    /// T, or one already removed by its own disposal, is then ignored, where RemoveActor would log
    /// an error for the latter.
    /// </summary>
    public void OnRemovedFromConnectedSceneObjectGroup(ISceneObjectBeing being) => OnSceneObjectDisposed(being);

    protected override T? MemberOn(ISceneObjectBeing being) => being.GetComponent<T>();

    protected override void JoinInitial()
    {
        if (_connectSceneObjectGroup && Alive(_connectedSceneObjectGroup))
        {
            _isConnected = true;
            _connectedSceneObjectGroup.onSceneObjectAdded += OnAddedToConnectedSceneObjectGroup;
            _connectedSceneObjectGroup.onSceneObjectRemoved += OnRemovedFromConnectedSceneObjectGroup;
            // Join accepts null and rejects duplicates, so objects without a being are skipped,
            // and one that is also authored below is added once, at its position here.
            foreach (var sceneObject in _connectedSceneObjectGroup.SceneObjectList)
                Join(sceneObject.GetComponent<ISceneObjectBeing>());
        }
        foreach (var being in _initialComponentBeings)
            Join(being);
    }

    protected override void FillInitial(Transform parent, string tag, bool clearFirst)
    {
        // Only the authored list changes. JoinInitial reads it once, so filling after first use
        // adds no members.
        if (clearFirst)
            _initialComponentBeings.Clear();
        foreach (var sceneObject in parent.FindTagged<TagContainer>(tag))
            _initialComponentBeings.TryGetAndAdd(sceneObject);
    }

    /// <summary>
    /// The base class raises CountChanged after this, when the member list is already up to date.
    /// </summary>
    protected override void Raise(ISceneObjectBeing being, T member, bool added) =>
        (added ? _added : _removed).Raise(being, member);

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (!_isConnected)
            return;
        _connectedSceneObjectGroup!.onSceneObjectAdded -= OnAddedToConnectedSceneObjectGroup;
        _connectedSceneObjectGroup.onSceneObjectRemoved -= OnRemovedFromConnectedSceneObjectGroup;
    }
}
