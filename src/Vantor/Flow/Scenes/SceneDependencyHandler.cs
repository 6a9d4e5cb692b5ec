using System.Collections;

namespace Vantor;

/// <summary>Lets a level scene run when it is opened by itself: makes the root and other global templates that are missing, and loads the scenes that it needs.</summary>
public sealed class SceneDependencyHandler : Component
{
    private const string MockRootPath = "Prefab/Main/P_Main_Mock";

    [Serialized]
    private List<PrefabDependencySetup> _prefabDependencyList = [];

    /// <summary>Loaded one after another.</summary>
    [Serialized]
    private List<SceneDependency> _sceneDependencyList = [];

    /// <summary>One handler for each scene name: the first that came.</summary>
    private static readonly Dictionary<string, SceneDependencyHandler> _sceneDependencyHandlers = [];

    private readonly List<string> _loadedDependencySceneNames = [];
    private string _sceneName = "";

    static SceneDependencyHandler() => Runtime.OnReset(_sceneDependencyHandlers.Clear);

    /// <summary>From 0 to the number of scenes.</summary>
    public float LoadPercentage { get; private set; }

    /// <summary>From 0 to the number of scenes.</summary>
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
        MakeRoot();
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

    private void MakeRoot()
    {
        if (Resources.Load<SceneObject>(PreloadSceneProcess.RootPath) is { } root && GlobalPrefabs.Contains(root))
            return;
        if (Resources.Load<SceneObject>(MockRootPath) is { } mock)
            GlobalPrefabs.GetOrAdd(mock);
        else
            Log.Error($"There is no stand-alone root at {MockRootPath}", this);
    }

    /// <summary>Outlives the handler. A scene that has gone with its level counts as unloaded.</summary>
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
