namespace Vantor;

public enum SingletonInstanceType
{
    /// <summary>Adds the component to a new object.</summary>
    Component,

    /// <summary>Instantiates the template.</summary>
    Prefab,
}

/// <summary>How the singleton of one class is created on first access.</summary>
public record struct SingletonInfo
{
    /// <summary>The class name, without its namespace.</summary>
    [Serialized]
    public string Type;

    [Serialized]
    public SingletonInstanceType InstanceType;

    [Serialized]
    public SceneObject? Prefab;

    public readonly bool InstanceTypeIsPrefab => InstanceType == SingletonInstanceType.Prefab;

    public override readonly string ToString() => $"({Type},{InstanceType},{Prefab})";
}

/// <summary>Lists the templates of singletons.</summary>
public sealed class SingletonSetup : DataAsset
{
    private const string ResourcePath = "SingletonSetup";
    private static Dictionary<string, SingletonInfo>? _infos;

    [Serialized]
    public List<SingletonInfo> Infos = [];

    static SingletonSetup() => Runtime.OnReset(() => _infos = null);

    /// <summary>Instantiates the template configured for a class. Returns null if there is none.</summary>
    public static SceneObject? InstantiatePrefabOf(Type type)
    {
        _infos ??= Gather();
        return _infos.TryGetValue(type.Name, out var info) && info.InstanceTypeIsPrefab && Alive(info.Prefab)
            ? Instantiate(info.Prefab)
            : null;
    }

    /// <summary>For duplicate classes, the last entry wins.</summary>
    private static Dictionary<string, SingletonInfo> Gather()
    {
        var infos = new Dictionary<string, SingletonInfo>();
        foreach (var setup in Resources.LoadAll<SingletonSetup>(ResourcePath))
        foreach (var info in setup.Infos)
        {
            if (infos.ContainsKey(info.Type))
                Log.Info(
                    $"Singleton info of type = {info.Type} was already existing but replacing with one in {setup.Name}",
                    setup
                );
            infos[info.Type] = info;
        }
        return infos;
    }
}
