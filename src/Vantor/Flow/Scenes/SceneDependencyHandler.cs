using System.Collections;

namespace Vantor;

/// <summary>
/// Lets a level scene run standalone: creates the root and other missing global templates, and loads the scenes it
/// depends on.
/// </summary>
public sealed class SceneDependencyHandler : Component
{
    private const string MockRootPath = "Prefab/Main/P_Main_Mock";

    [Serialized]
    private List<PrefabDependencySetup> _prefabDependencyList = [];

    /// <summary>Loaded in order.</summary>
    [Serialized]
    private List<SceneDependency> _sceneDependencyList = [];

    /// <summary>The first handler created for each scene name.</summary>
    private static readonly Dictionary<string, SceneDependencyHandler> _sceneDependencyHandlers = [];

    private readonly List<string> _loadedDependencySceneNames = [];
    private string _sceneName = "";

    static SceneDependencyHandler() => Runtime.OnReset(_sceneDependencyHandlers.Clear);

    /// <summary>Ranges from 0 to the number of scenes.</summary>
    public float LoadPercentage { get; private set; }

    /// <summary>Ranges from 0 to the number of scenes.</summary>
    public float UnloadPercentage { get; private set; }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _sceneName = SceneObject.Scene?.Name ?? "";
        if (_sceneDependencyHandlers.TryAdd(_sceneName, this))
            StartRoutine(LoadDependencies());
    }

    protected override void WhenDestroyed()
    {
        if (_sceneDependencyHandlers.GetValueOrDefault(_sceneName) == this)
        {
            _sceneDependencyHandlers.Remove(_sceneName);
            if (IsActiveAndEnabled && !Application.IsQuitting)
                StaticUpdater.StartStaticCoroutine(UnloadDependencies());
        }
        base.WhenDestroyed();
    }

    private IEnumerator LoadDependencies()
    {
        _loadedDependencySceneNames.Clear();
        EnsureRoot();
        foreach (var setup in _prefabDependencyList)
            if (!GlobalPrefabs.Contains(setup.RealPrefab))
                GlobalPrefabs.GetOrAdd(setup.MockPrefab);
        foreach (var dependency in _sceneDependencyList)
        {
            var load = Scenes.LoadAdditive(dependency.SceneName);
            while (!load.Done)
            {
                LoadPercentage = _loadedDependencySceneNames.Count + load.Progress;
                yield return null;
            }
            if (load.Failed)
                continue;
            _loadedDependencySceneNames.Add(dependency.SceneName);
            LoadPercentage = _loadedDependencySceneNames.Count;
        }
    }

    private void EnsureRoot()
    {
        if (Resources.Load<SceneObject>(PreloadSceneProcess.RootPath) is { } root && GlobalPrefabs.Contains(root))
            return;
        if (Resources.Load<SceneObject>(MockRootPath) is { } mock)
            GlobalPrefabs.GetOrAdd(mock);
        else
            Log.Error($"There is no stand-alone root at {MockRootPath}", this);
    }

    /// <summary>
    /// Runs after the handler is destroyed. A scene that was already unloaded with its level is counted as done.
    /// </summary>
    private IEnumerator UnloadDependencies()
    {
        var unloaded = 0;
        while (_loadedDependencySceneNames.Count > 0)
        {
            var name = _loadedDependencySceneNames[0];
            if (Scenes.IsLoaded(name))
            {
                var unload = Scenes.Unload(name);
                while (!unload.Done)
                {
                    UnloadPercentage = unloaded + unload.Progress;
                    yield return null;
                }
            }
            UnloadPercentage = ++unloaded;
            _loadedDependencySceneNames.RemoveAt(0);
        }
    }
}
