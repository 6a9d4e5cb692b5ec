namespace Vantor;

/// <summary>Keeps one instance per template, which persists across scene loads.</summary>
public static class GlobalPrefabs
{
    private static readonly Dictionary<SceneObject, SceneObject> Instances = [];

    static GlobalPrefabs() => Runtime.OnReset(Instances.Clear);

    public static bool Contains(SceneObject prefab) => Instances.ContainsKey(prefab);

    /// <summary>
    /// Returns the template's instance, creating it on first use. An object that is not a template is returned
    /// unchanged.
    /// </summary>
    public static SceneObject CheckAndGetIfStaticPrefabInstance(SceneObject possiblePrefab)
    {
        if (!possiblePrefab.IsTemplate)
            return possiblePrefab;
        if (Instances.TryGetValue(possiblePrefab, out var instance))
            return instance;
        instance = Instantiate(possiblePrefab);
        Scenes.Keep(instance);
        var marker = instance.AddComponent<GlobalPrefabInstance>();
        marker.Prefab = possiblePrefab;
        marker.onDestroyed += OnInstanceDestroyed;
        return Instances[possiblePrefab] = instance;
    }

    public static SceneObject GetOrAdd(SceneObject prefab) => CheckAndGetIfStaticPrefabInstance(prefab);

    private static void OnInstanceDestroyed(GlobalPrefabInstance instance)
    {
        instance.onDestroyed -= OnInstanceDestroyed;
        Instances.Remove(instance.Prefab);
    }
}
