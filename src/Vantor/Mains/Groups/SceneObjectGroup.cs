namespace Vantor;

/// <summary>A group of scene objects, which are removed when destroyed or returned to their pool.</summary>
public sealed class SceneObjectGroup : BeingGroup<SceneObject>
{
    [Serialized]
    private List<SceneObject> _initialSceneObjects = [];

    private readonly CallbackList<Action<ISceneObjectBeing>> _added = new();
    private readonly CallbackList<Action<ISceneObjectBeing>> _removed = new();

    public event Action<ISceneObjectBeing> onSceneObjectAdded
    {
        add => _added.Add(value);
        remove => _added.Remove(value);
    }

    public event Action<ISceneObjectBeing> onSceneObjectRemoved
    {
        add => _removed.Add(value);
        remove => _removed.Remove(value);
    }

    public event Action onSceneObjectCountChanged
    {
        add => CountChanged.Add(value);
        remove => CountChanged.Remove(value);
    }

    public IReadOnlyList<SceneObject> SceneObjectList => Members;

    protected override string MemberKind => "SceneObject";

    public bool ContainsSceneObject(SceneObject sceneObject) => Contains(sceneObject);

    public void RemoveAll()
    {
        while (Members.Count > 0)
            RemoveActor(BeingOf(Members[0]));
    }

    protected override SceneObject MemberOn(ISceneObjectBeing being) => being.SceneObject;

    protected override void JoinInitial()
    {
        foreach (var sceneObject in _initialSceneObjects)
            Join(sceneObject.GetComponent<ISceneObjectBeing>());
    }

    protected override void FillInitial(Transform parent, string tag, bool clearFirst)
    {
        if (clearFirst)
            _initialSceneObjects.Clear();
        _initialSceneObjects.AddRange(parent.FindTagged<ITagContainer>(tag));
    }

    protected override void Raise(ISceneObjectBeing being, SceneObject member, bool added) =>
        (added ? _added : _removed).Raise(being);
}
