namespace Vantor;

/// <summary>Configuration of a pool of engine objects of one type.</summary>
public class EngineObjectPoolCreationSetup<T>
    where T : EngineObject
{
    /// <summary>The template to clone.</summary>
    [Serialized]
    private T _clonedObject;

    [Serialized]
    private List<T> _alreadyInPoolObjects = [];

    [Serialized]
    private int _initialCloneCount;

    public EngineObjectPool CreatePool()
    {
        var pool = new EngineObjectPool();
        pool.Initialize(_clonedObject, [.. _alreadyInPoolObjects], _initialCloneCount, canCloneAtNeed: true);
        return pool;
    }
}

/// <summary>Configuration of a pool of scene objects.</summary>
public sealed class SceneObjectPoolCreationSetup : EngineObjectPoolCreationSetup<SceneObject>;
