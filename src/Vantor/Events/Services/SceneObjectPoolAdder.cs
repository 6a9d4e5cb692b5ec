/*
 * Each raise of the register channel runs OnGenerate, which removes the previous pool, looks up
 * the pool keeper again and adds a new pool for the template. Nothing is pooled until the first
 * raise.
 */
namespace Vantor;

/// <summary>Rebuilds a template's pool whenever its channel is raised, and removes the pool when destroyed.</summary>
public sealed class SceneObjectPoolAdder : Component
{
    [Serialized]
    private SceneObject _prefab;

    /// <summary>Existing scene instances that the pool adopts.</summary>
    [Serialized]
    private List<SceneObject> _initiallyAdded = [];

    [Serialized]
    private int _initiallyGeneratedCount;

    [Serialized]
    private EventSignalContainer _registerEvent;

    [Serialized]
    private VarField<ISceneObjectPoolKeeperCVK, ISceneObjectPoolKeeper> _sceneObjectPool = new();

    /// <summary>
    /// The keeper that received the current pool. Removal goes to it, even if the variable field
    /// has since resolved to another keeper.
    /// </summary>
    private ISceneObjectPoolKeeper? _generatedIn;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _registerEvent.Register(OnGenerate);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        RemovePool();
        _registerEvent.Unregister(OnGenerate);
    }

    private void OnGenerate()
    {
        // Must precede the lookup, which overwrites the keeper that the old pool has to be removed
        // from.
        RemovePool();
        _generatedIn = _sceneObjectPool.Get(null)?.Value;
        _generatedIn?.TryAddPool(Transform, _prefab, _initiallyAdded, _initiallyGeneratedCount);
    }

    private void RemovePool()
    {
        if (Alive(_generatedIn))
            _generatedIn.TryRemovePool(_prefab);
        _generatedIn = null;
    }
}
