namespace Engine;

/// <summary>Loads and unloads scenes by name. Changes take effect at the start of the next frame.</summary>
public static class Scenes
{
    private static readonly List<Scene> Open = [];
    private static readonly List<SceneLoad> Waiting = [];
    private static readonly Scene Kept = new("Kept");

    static Scenes() => Runtime.OnReset(Waiting.Clear);

    public static IReadOnlyList<Scene> Loaded => Open;

    /// <summary>The scene that new objects join: the latest one loaded alone.</summary>
    public static Scene Active
    {
        get
        {
            if (Open.Count == 0)
                Open.Add(new Scene("Empty"));
            return Open[0];
        }
    }

    /// <summary>Destroys all scenes and opens this one in their place.</summary>
    public static SceneLoad Load(string name) => Ask(name, SceneChange.Replace);

    public static SceneLoad LoadAdditive(string name) => Ask(name, SceneChange.Add);

    public static SceneLoad Unload(string name) => Ask(name, SceneChange.Remove);

    /// <summary>Reads a scene with all that it is made of, so that loading it later takes less time.</summary>
    public static void Prepare(string name) => Resources.LoadScene(name);

    public static bool Exists(string name) => Resources.Find(name) is { Kind: EntryKind.Scene };

    /// <summary>A scene whose objects are being destroyed doesn't count any more.</summary>
    public static bool IsLoaded(string name) => Open.Exists(scene => scene.IsLoaded && scene.Name == name);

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
        foreach (var root in AllRoots())
            root.GetComponentsInChildren(found, includeInactive);
        return found;
    }

    /// <summary>Carries out what was asked for since the last frame; what a new scene asks for at once waits for the next.</summary>
    internal static void ApplyChanges()
    {
        for (var left = Waiting.Count; left > 0; left--)
        {
            var load = Waiting[0];
            Waiting.RemoveAt(0);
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

    /// <summary>Calls every created component, each behind its own error boundary.</summary>
    internal static void ForAll(Action<Component> call)
    {
        foreach (var component in FindComponents<Component>(includeInactive: true))
        {
            if (component.Stage.HasFlag(ComponentStage.Created) && !component.IsDestroyed)
                Boundary.Run(component, call);
        }
    }

    internal static void DestroyAll()
    {
        Close([.. Open, Kept]);
        Open.Clear();
    }

    private static IEnumerable<SceneObject> AllRoots() => Open.Append(Kept).SelectMany(scene => scene.Roots).ToArray();

    private static SceneLoad Ask(string name, SceneChange change)
    {
        var load = new SceneLoad(name, change);
        Waiting.Add(load);
        return load;
    }

    private static void Apply(SceneLoad load)
    {
        if (load.Change == SceneChange.Remove)
            load.Failed = !Remove(load.Name);
        else
            load.Failed = !Add(load.Name, isAlone: load.Change == SceneChange.Replace);
    }

    private static bool Remove(string name)
    {
        if (Open.Find(open => open.Name == name) is not { } scene)
        {
            Log.Error($"Scene {name} is not loaded and can't be unloaded");
            return false;
        }
        Close([scene]);
        Open.Remove(scene);
        return true;
    }

    private static bool Add(string name, bool isAlone)
    {
        if (Resources.LoadScene(name) is not { } content)
        {
            Log.Error($"There is no scene named {name}");
            return false;
        }
        if (isAlone)
        {
            Physics.Gravity = PhysicsWorld.EarthGravity;
            Close(Open);
            Open.Clear();
        }
        var opened = new Scene(name);
        Open.Add(opened);
        content.OpenIn(opened);
        return true;
    }

    /// <summary>Destroys all objects of the scenes together; what their last calls still create goes too.</summary>
    private static void Close(IReadOnlyCollection<Scene> scenes)
    {
        const int Rounds = 8;
        foreach (var scene in scenes)
            scene.IsLoaded = scene == Kept;
        for (var round = 0; round < Rounds && scenes.Any(scene => scene.Roots.Count > 0); round++)
            Destruction.Trees(scenes.SelectMany(scene => scene.Roots).ToArray());
        if (scenes.FirstOrDefault(scene => scene.Roots.Count > 0) is { } stubborn)
            Log.Error($"{stubborn.Roots[0].Name} comes back whenever it is destroyed, and outlives its scene");
    }
}
