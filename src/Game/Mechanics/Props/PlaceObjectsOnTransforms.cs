namespace Game;

/// <summary>Puts copies of templates where a list of transforms stands; a tool for building levels.</summary>
public sealed class PlaceObjectsOnTransforms : Component
{
    [Serialized]
    private ObjectMode _mode;

    [Serialized]
    private SceneObject? _placedObject;

    /// <summary>Taken in turn.</summary>
    [Serialized]
    private List<SceneObject> _placedObjects = [];

    [Serialized]
    private bool _parentIsPerTransform;

    [Serialized]
    private Transform? _parentTransform;

    [Serialized]
    private List<Transform> _transforms = [];

    [Serialized]
    private List<SceneObject> _lastCreated = [];

    public enum ObjectMode
    {
        Single = 0,
        Multiple = 1,
    }

    public bool IsSingle => _mode == ObjectMode.Single;

    public bool IsMultiple => _mode == ObjectMode.Multiple;

    public void GetTransformsInChildren(Transform transform) => _transforms = [.. transform.Children];

    public SceneObject? GetNonInstancePlacedObjectForTransform(int index, Transform transform) =>
        IsSingle ? _placedObject : _placedObjects[index % _placedObjects.Count];

    public void Place()
    {
        _lastCreated.Clear();
        for (var i = 0; i < _transforms.Count; i++)
        {
            var place = _transforms[i];
            if (GetNonInstancePlacedObjectForTransform(i, place) is not { } template)
                continue;
            var parent = _parentIsPerTransform ? place : _parentTransform;
            _lastCreated.Add(Instantiate(template, place.Position, place.Rotation, parent));
        }
    }

    public void ClearLastCreated()
    {
        foreach (var created in _lastCreated)
            Destroy(created);
        _lastCreated.Clear();
    }
}
