namespace Vantor;

/// <summary>One running instance for each template, gone with its scene and made anew on the next request.</summary>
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
