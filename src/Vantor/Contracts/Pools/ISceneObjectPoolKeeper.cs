namespace Vantor;

/// <summary>Finds the pool of each template, and makes it on first use.</summary>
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

/// <summary>One configured pool.</summary>
public record struct PoolInfo
{
    [Serialized]
    public Transform? Parent;

    [Serialized]
    public SceneObject Prefab;

    [Serialized]
    public List<SceneObject> AlreadyInstantiatedObjects;

    [Serialized]
    public int InitialCount;
}
