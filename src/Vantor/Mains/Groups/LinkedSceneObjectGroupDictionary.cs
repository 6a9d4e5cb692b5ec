/*
 * Copies a group's objects into a dictionary when linked, then follows its added and removed
 * events until unlinked. Both handlers update the dictionary before raising their own event, so
 * subscribers see the new state.
 */
namespace Vantor;

/// <summary>Maps each object in a group to its component of one type, and stays in sync while linked.</summary>
public sealed class LinkedSceneObjectGroupDictionary<T>
    where T : class
{
    /// <summary>
    /// An object without a T is kept with a null value, so Count is the number of objects, not of
    /// components found.
    /// </summary>
    private readonly Dictionary<SceneObject, T?> _dictionary = [];
    private readonly CallbackList<Action<SceneObject, T?>> _added = new();
    private readonly CallbackList<Action<SceneObject, T?>> _removed = new();
    private SceneObjectGroup? _sceneObjectGroup;

    public event Action<SceneObject, T?> onAdded
    {
        add => _added.Add(value);
        remove => _added.Remove(value);
    }

    public event Action<SceneObject, T?> onRemoved
    {
        add => _removed.Add(value);
        remove => _removed.Remove(value);
    }

    public IReadOnlyDictionary<SceneObject, T?> Dictionary => _dictionary;

    public int Count => _dictionary.Count;

    public bool IsLinked { get; private set; }

    /// <summary>Adds the group's current objects without raising events.</summary>
    public void LinkIfNotLinked(SceneObjectGroup sceneObjectGroup)
    {
        // A second link is ignored, even for a different group; call UnlinkIfLinked first to
        // switch.
        if (IsLinked)
            return;
        IsLinked = true;
        _sceneObjectGroup = sceneObjectGroup;
        // Unlinking keeps its entries, so those of an earlier group must go before the new ones
        // are copied.
        _dictionary.Clear();
        foreach (var sceneObject in sceneObjectGroup.SceneObjectList)
            _dictionary[sceneObject] = sceneObject.GetComponent<T>();
        sceneObjectGroup.onSceneObjectAdded += OnSceneObjectAdded;
        sceneObjectGroup.onSceneObjectRemoved += OnSceneObjectRemoved;
    }

    /// <summary>Keeps the existing entries.</summary>
    public void UnlinkIfLinked()
    {
        if (!IsLinked)
            return;
        IsLinked = false;
        _sceneObjectGroup!.onSceneObjectAdded -= OnSceneObjectAdded;
        _sceneObjectGroup.onSceneObjectRemoved -= OnSceneObjectRemoved;
    }

    public void OnSceneObjectAdded(ISceneObjectBeing being)
    {
        var component = being.GetComponent<T>();
        // The indexer overwrites, so an object that is added again gets a fresh component instead
        // of throwing.
        _dictionary[being.SceneObject] = component;
        _added.Raise(being.SceneObject, component);
    }

    public void OnSceneObjectRemoved(ISceneObjectBeing being)
    {
        // Passes on the component recorded earlier without another lookup. For an object that is
        // not in the dictionary it is null, and the event is still raised.
        _dictionary.Remove(being.SceneObject, out var component);
        _removed.Raise(being.SceneObject, component);
    }
}
