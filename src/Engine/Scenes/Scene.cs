/*
 * Keeps the root list and each root's RootScene in step; Add first detaches the root from its
 * previous scene, so that scene no longer lists it.
 */
namespace Engine;

/// <summary>A loaded scene and its ordered root objects.</summary>
public sealed class Scene(string name)
{
    private readonly List<SceneObject> _roots = [];

    public string Name { get; } = name;

    public bool IsLoaded { get; internal set; } = true;

    public IReadOnlyList<SceneObject> Roots => _roots;

    internal int IndexOf(SceneObject root) => _roots.IndexOf(root);

    internal void Add(SceneObject root)
    {
        root.RootScene?.Remove(root);
        root.RootScene = this;
        _roots.Add(root);
    }

    internal void Remove(SceneObject root)
    {
        _roots.Remove(root);
        root.RootScene = null;
    }

    internal void Move(SceneObject root, int index)
    {
        _roots.Remove(root);
        // The index applies to the list without the root, and one past the end is clamped to
        // append.
        _roots.Insert(Math.Clamp(index, 0, _roots.Count), root);
    }
}
