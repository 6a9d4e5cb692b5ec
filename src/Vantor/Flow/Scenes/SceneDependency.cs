namespace Vantor;

/// <summary>A scene that another one needs beside it.</summary>
public sealed class SceneDependency
{
    [Serialized]
    private string _dependencyID = "";

    [Serialized]
    public string SceneName = "";

    public string DependencyID => _dependencyID;
}

/// <summary>A template whose global instance is expected, and what stands in for it.</summary>
public sealed class PrefabDependencySetup
{
    [Serialized]
    public SceneObject RealPrefab;

    [Serialized]
    public SceneObject MockPrefab;
}

/// <summary>A named list of needed scenes.</summary>
public sealed class SceneDependencyList : DataAsset
{
    [Serialized]
    private List<SceneDependency> _sceneDependencies = [];

    public List<SceneDependency> SceneDependencies => _sceneDependencies;
}
