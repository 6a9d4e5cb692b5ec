namespace Vantor;

/// <summary>
/// Keeps one instance per template, which is destroyed with its scene and recreated on the next request.
/// </summary>
public static class InstancePrefabRegistry
{
    private static readonly Dictionary<SceneObject, SceneObject> Instances = [];

    static InstancePrefabRegistry() => Runtime.OnReset(Instances.Clear);

    public static SceneObject GetOrAddIfNotExist(SceneObject prefab)
    {
        if (!Instances.TryGetValue(prefab, out var instance) || !Alive(instance))
            Instances[prefab] = instance = Instantiate(prefab);
        return instance;
    }
}
