namespace Game;

/// <summary>Takes an object from the pool on each entry. The object must return itself to the pool.</summary>
public sealed class RQSpawnObjectOnEnterState : MonoStateComponent
{
    [Serialized]
    private SceneObject _spawnObject;

    [Serialized]
    private VarField<TransformCVK, Transform> _spawnPosition = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _spawnPosition.Get(VariableBlackboard);
        GOPool?.Retrieve(_spawnObject, _spawnPosition.Value!.Position, Quaternion.Identity);
    }
}
