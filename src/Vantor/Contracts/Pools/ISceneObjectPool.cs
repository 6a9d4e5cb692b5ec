/*
 * Contract for recycling scene objects cloned from one template: instances go out through
 * Retrieve, come back through Return or ReturnForDestroy, and can be trimmed while inactive.
 */
namespace Vantor;

/// <summary>Pools the instances of one template.</summary>
public interface ISceneObjectPool
{
    float AverageInactiveCountPerRetrieve { get; }

    Transform? PoolObjectParent { get; }

    SceneObject ClonedSceneObject { get; }

    bool HasAvailableObject { get; }

    void Initialize(
        Transform? poolObjectParent,
        SceneObject clonedObject,
        List<SceneObject>? alreadyInstantiatedObjects,
        int initialCloneCount
    );

    void RegisterInstantiatedObjects(List<SceneObject> alreadyInstantiatedObjects);

    void DeleteInactive(int deletedCount);

    void DeleteAllInactive();

    /// <summary>
    /// The result is nullable, so callers must handle getting no instance.
    /// </summary>
    SceneObject? Retrieve();

    void Return(SceneObject sceneObject);

    /// <summary>Returns an instance that is being destroyed to the pool.</summary>
    void ReturnForDestroy(SceneObject sceneObject);

    void EvaluateUsage();

    void Remove();
}
