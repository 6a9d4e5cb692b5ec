/*
 * Place walks the transform list, chooses a template for each entry and records the instances,
 * which ClearLastCreated later destroys. GetTransformsInChildren can fill the list from an
 * object's direct children beforehand.
 */
namespace Game;

/// <summary>A level-building tool that instantiates a template at each transform of a list.</summary>
public sealed class PlaceObjectsOnTransforms : Component
{
    [Serialized]
    private ObjectMode _mode;

    [Serialized]
    private SceneObject? _placedObject;

    /// <summary>Used in rotation in the multiple mode.</summary>
    [Serialized]
    private List<SceneObject> _placedObjects = [];

    /// <summary>Parent each instance to its own transform instead of <see cref="_parentTransform"/>.</summary>
    [Serialized]
    private bool _parentIsPerTransform;

    [Serialized]
    private Transform? _parentTransform;

    [Serialized]
    private List<Transform> _transforms = [];

    /// <summary>
    /// Serialized, so the record can be saved with the component and cleared later.
    /// </summary>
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

    /// <summary>
    /// The multiple mode wraps around its list: with 3 templates, indices 0 to 4 give 0, 1, 2, 0,
    /// 1. That list must not be empty, since its count is the divisor.
    /// </summary>
    public SceneObject? GetNonInstancePlacedObjectForTransform(int index, Transform transform) =>
        IsSingle ? _placedObject : _placedObjects[index % _placedObjects.Count];

    public void Place()
    {
        // Only the record is emptied; earlier instances stay in the scene, and ClearLastCreated no
        // longer reaches them.
        _lastCreated.Clear();
        for (var i = 0; i < _transforms.Count; i++)
        {
            var anchor = _transforms[i];
            // An empty template slot leaves its transform bare, and the rotation still advances
            // because the index follows the transforms.
            if (GetNonInstancePlacedObjectForTransform(i, anchor) is not { } template)
                continue;
            var parent = _parentIsPerTransform ? anchor : _parentTransform;
            _lastCreated.Add(Instantiate(template, anchor.Position, anchor.Rotation, parent));
        }
    }

    public void ClearLastCreated()
    {
        foreach (var created in _lastCreated)
            Destroy(created);
        _lastCreated.Clear();
    }
}
