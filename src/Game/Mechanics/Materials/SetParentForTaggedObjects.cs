namespace Game;

/// <summary>An authoring tool that gathers the objects with a material tag under one parent.</summary>
public sealed class SetParentForTaggedObjects : Component
{
    [Serialized]
    private SceneObject _parent;

    [Serialized]
    private List<TagMaterialObject> _materialObjects = [];

    public void ScanObjects() => _materialObjects = [.. Scenes.FindComponents<TagMaterialObject>()];

    /// <summary>Moves each object's parent, or the object itself when it has none.</summary>
    public void SetParent()
    {
        foreach (var found in _materialObjects)
        {
            var moved = found.Transform.Parent ?? found.Transform;
            // An object that was already gathered has the target as its parent, which must not be moved.
            if (!_parent.Transform.IsChildOf(moved))
                moved.SetParent(_parent.Transform);
        }
    }
}
