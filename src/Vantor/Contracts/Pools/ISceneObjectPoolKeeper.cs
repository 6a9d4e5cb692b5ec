namespace Vantor;

/// <summary>Manages one pool per template, creating each on first use.</summary>
public interface ISceneObjectPoolKeeper
{
    void Initialize(bool isMainInstance);

    SceneObject? Retrieve(SceneObject template);

    bool ContainsPool(SceneObject template);

    bool ContainsPoolAndHasAvailableObject(SceneObject template);

    void OverridePools(List<PoolInfo> poolInfos);

    void TryAddPool(Transform? parent, SceneObject template, List<SceneObject>? instantiated, int initialCount);

    void TryRemovePool(SceneObject template);

    void DeleteInactive(int count);

    void DeleteAllInactive();

    void OptimizeByAverageUsage();

    void Remove();
}

/// <summary>Configuration of one pool.</summary>
public record struct PoolInfo
{
    [Serialized]
    public Transform? Parent;

    [Serialized]
    public SceneObject Prefab;

    /// <summary>Existing scene instances that the pool adopts.</summary>
    [Serialized]
    public List<SceneObject> AlreadyInstantiatedObjects;

    /// <summary>Number of instances created up front.</summary>
    [Serialized]
    public int InitialCount;
}
