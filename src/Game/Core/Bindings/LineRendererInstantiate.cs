namespace Game;

/// <summary>Spawns a pooled template into the level when content calls it.</summary>
public sealed class LineRendererInstantiate : DirezizGameModeBehaviour
{
    [Serialized]
    private SceneObject _prefab;

    public void CreatePrefab() =>
        GOPool?.Retrieve(_prefab)?.Transform.SetParent(RQMainGroups.LevelFlowData.LevelParentTransform);
}
