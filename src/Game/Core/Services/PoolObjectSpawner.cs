namespace Game;

/// <summary>Fills the level's pool before play, so that nothing has to be made in the middle of it.</summary>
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
                var made = _objectPool.CreateNewObject(entry.SpawnPrefab, Transform.Position);
                made.SetActive(false);
                _objectPool.ReturnSceneObject(made);
            }
        }
    }
}

/// <summary>A template and how many copies of it should lie ready.</summary>
public record struct PoolObject
{
    [Serialized]
    public SceneObject SpawnPrefab;

    [Serialized]
    public int SpawnAmount;
}
