namespace Vantor;

/// <summary>One running instance for each template, kept across scene loads.</summary>
public static class GlobalPrefabs
{
    private static readonly Dictionary<SceneObject, SceneObject> Instances = [];

    static GlobalPrefabs() => Runtime.OnReset(Instances.Clear);

    public static bool Contains(SceneObject prefab) => Instances.ContainsKey(prefab);

    /// <summary>The template's instance, made on first use; an object that lives in a scene is answered as it is.</summary>
    public static SceneObject CheckAndGetIfStaticPrefabInstance(SceneObject possiblePrefab)
    {
        if (!possiblePrefab.IsTemplate)
            return possiblePrefab;
        if (Instances.TryGetValue(possiblePrefab, out var instance))
            return instance;
        instance = Instantiate(possiblePrefab);
        Scenes.Keep(instance);
        var mark = instance.AddComponent<GlobalPrefabInstance>();
        mark.Prefab = possiblePrefab;
        mark.onDestroyed += OnInstanceDestroyed;
        return Instances[possiblePrefab] = instance;
    }

    public static SceneObject GetOrAdd(SceneObject prefab) => CheckAndGetIfStaticPrefabInstance(prefab);

    private static void OnInstanceDestroyed(GlobalPrefabInstance instance)
    {
        instance.onDestroyed -= OnInstanceDestroyed;
        Instances.Remove(instance.Prefab);
    }
}
