namespace Game;

/// <summary>Prewarms the level's pool, so that nothing is instantiated during play.</summary>
public sealed class PoolObjectSpawner : Component
{
    [Serialized]
    private ObjectPool _objectPool;

    [Serialized]
    private List<PoolObject> PoolObjectList = [];

    protected override void WhenCreated()
    {
        base.WhenCreated();
        foreach (var entry in PoolObjectList)
        {
            for (var i = 0; i < entry.SpawnAmount; i++)
            {
                var instance = _objectPool.CreateNewObject(entry.SpawnPrefab, Transform.Position);
                instance.SetActive(false);
                _objectPool.ReturnSceneObject(instance);
            }
        }
    }
}

/// <summary>A template and the number of instances to prewarm.</summary>
public record struct PoolObject
{
    [Serialized]
    public SceneObject SpawnPrefab;

    [Serialized]
    public int SpawnAmount;
}
