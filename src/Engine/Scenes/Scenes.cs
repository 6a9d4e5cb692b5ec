namespace Engine;

/// <summary>Loads and unloads scenes by name. Changes take effect at the start of the next frame.</summary>
public static class Scenes
{
    private static readonly List<Scene> LoadedScenes = [];
    private static readonly List<SceneLoad> PendingLoads = [];
    private static readonly Scene Kept = new("Kept");

    static Scenes() => Runtime.OnReset(PendingLoads.Clear);

    public static IReadOnlyList<Scene> Loaded => LoadedScenes;

    /// <summary>The scene that new objects are added to: the last one loaded non-additively.</summary>
    public static Scene Active
    {
        get
        {
            if (LoadedScenes.Count == 0)
                LoadedScenes.Add(new Scene("Empty"));
            return LoadedScenes[0];
        }
    }

    /// <summary>Unloads all scenes and loads this one.</summary>
    public static SceneLoad Load(string name) => Request(name, SceneChange.Replace);

    public static SceneLoad LoadAdditive(string name) => Request(name, SceneChange.Add);

    public static SceneLoad Unload(string name) => Request(name, SceneChange.Remove);

    /// <summary>Preloads a scene and its dependencies, so that loading it later is faster.</summary>
    public static void Prepare(string name) => Resources.LoadScene(name);

    public static bool Exists(string name) => Resources.Find(name) is { Kind: EntryKind.Scene };

    /// <summary>A scene that is being unloaded doesn't count as loaded.</summary>
    public static bool IsLoaded(string name) => LoadedScenes.Exists(scene => scene.IsLoaded && scene.Name == name);

    /// <summary>Lets a root object survive scene loads.</summary>
    public static void Keep(SceneObject root)
    {
        if (root.Transform.Parent is not null)
            Log.Error($"Only root objects can be kept, {root.Name} has a parent", root);
        else
            Kept.Add(root);
    }

    public static bool IsKept(SceneObject target) => target.Scene == Kept;

    /// <summary>The first active component of a type over all scenes.</summary>
    public static T? FindComponent<T>()
        where T : class
    {
        foreach (var root in AllRoots())
            if (root.GetComponentInChildren<T>() is { } found)
                return found;
        return null;
    }

    public static List<T> FindComponents<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        FindComponents(found, includeInactive);
        return found;
    }

    /// <summary>Adds to the caller's list, without allocating.</summary>
    public static void FindComponents<T>(List<T> found, bool includeInactive = false)
        where T : class
    {
        foreach (var scene in LoadedScenes)
            Collect(scene);
        Collect(Kept);

        void Collect(Scene scene)
        {
            for (var i = 0; i < scene.Roots.Count; i++)
                scene.Roots[i].GetComponentsInChildren(found, includeInactive);
        }
    }

    /// <summary>
    /// Applies the changes requested since the last frame; requests made by a new scene wait for the next frame.
    /// </summary>
    internal static void ApplyChanges()
    {
        for (var remaining = PendingLoads.Count; remaining > 0; remaining--)
        {
            var load = PendingLoads[0];
            PendingLoads.RemoveAt(0);
            try
            {
                Apply(load);
            }
            catch (Exception error)
            {
                load.Failed = true;
                Log.Error(error);
            }
            load.Done = true;
        }
    }

    /// <summary>Invokes the callback on every created component, each in its own error boundary.</summary>
    internal static void ForAll(Action<Component> call)
    {
        foreach (var component in FindComponents<Component>(includeInactive: true))
        {
            if (component.WasCreated && !component.IsDestroyed)
                Boundary.Run(component, call);
        }
    }

    internal static void DestroyAll()
    {
        DestroyObjects([.. LoadedScenes, Kept]);
        LoadedScenes.Clear();
    }

    private static IEnumerable<SceneObject> AllRoots() =>
        LoadedScenes.Append(Kept).SelectMany(scene => scene.Roots).ToArray();

    private static SceneLoad Request(string name, SceneChange change)
    {
        var load = new SceneLoad(name, change);
        PendingLoads.Add(load);
        return load;
    }

    private static void Apply(SceneLoad load)
    {
        if (load.Change == SceneChange.Remove)
            load.Failed = !Remove(load.Name);
        else
            load.Failed = !Add(load.Name, replacesAll: load.Change == SceneChange.Replace);
    }

    private static bool Remove(string name)
    {
        if (LoadedScenes.Find(open => open.Name == name) is not { } scene)
        {
            Log.Error($"Scene {name} is not loaded and can't be unloaded");
            return false;
        }
        DestroyObjects([scene]);
        LoadedScenes.Remove(scene);
        return true;
    }

    private static bool Add(string name, bool replacesAll)
    {
        if (Resources.LoadScene(name) is not { } content)
        {
            Log.Error($"There is no scene named {name}");
            return false;
        }
        if (replacesAll)
        {
            Physics.Gravity = PhysicsWorld.EarthGravity;
            DestroyObjects(LoadedScenes);
            LoadedScenes.Clear();
        }
        var opened = new Scene(name);
        LoadedScenes.Add(opened);
        content.OpenIn(opened);
        return true;
    }

    /// <summary>
    /// Destroys all objects of the scenes together, including those that their destroy callbacks create.
    /// </summary>
    private static void DestroyObjects(IReadOnlyCollection<Scene> scenes)
    {
        const int MaxPasses = 8;
        foreach (var scene in scenes)
            scene.IsLoaded = scene == Kept;
        for (var pass = 0; pass < MaxPasses && scenes.Any(scene => scene.Roots.Count > 0); pass++)
            Destruction.Trees(scenes.SelectMany(scene => scene.Roots).ToArray());
        if (scenes.FirstOrDefault(scene => scene.Roots.Count > 0) is { } nonEmpty)
            Log.Error($"{nonEmpty.Roots[0].Name} comes back whenever it is destroyed, and outlives its scene");
    }
}
