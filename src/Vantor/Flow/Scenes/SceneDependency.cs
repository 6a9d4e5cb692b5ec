namespace Vantor;

/// <summary>A scene that must be loaded alongside another.</summary>
public sealed class SceneDependency
{
    [Serialized]
    private string _dependencyID = "";

    [Serialized, SceneName]
    public string SceneName = "";

    public string DependencyID => _dependencyID;
}

/// <summary>A required global template and the mock to instantiate if it has no instance.</summary>
public sealed class PrefabDependencySetup
{
    [Serialized]
    public SceneObject RealPrefab;

    [Serialized]
    public SceneObject MockPrefab;
}

/// <summary>A reusable list of scene dependencies.</summary>
public sealed class SceneDependencyList : DataAsset
{
    [Serialized]
    private List<SceneDependency> _sceneDependencies = [];

    public List<SceneDependency> SceneDependencies => _sceneDependencies;
}
