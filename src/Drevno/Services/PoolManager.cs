using System.Collections;

namespace Drevno;

/// <summary>
/// Preallocates a fixed number of instances per template, one frame after its own creation, and provides them by name.
/// </summary>
public sealed class PoolManager : SingletonBehaviour<PoolManager>
{
    /// <summary>The number of instances of each template.</summary>
    [Serialized]
    public Dictionary<IPoolableObject, int> PoolObjects = [];

    private readonly OrderedDictionary<string, Queue<IPoolableObject>> pooledObjects = [];
    private readonly HashSet<IPoolableObject> _waiting = [];
    private bool initialized;

    public bool IsInitialized() => initialized;

    public bool EntryExist(string objectName) => initialized && pooledObjects.ContainsKey(objectName);

    public bool HasObject(string objectName) => EntryExist(objectName) && Pool(objectName).Count > 0;

    /// <summary>Activates and returns the oldest pooled instance; null if the pool is empty.</summary>
    public IPoolableObject? GetObject(string objectName)
    {
        if (!HasObject(objectName))
            return null;
        var instance = pooledObjects[objectName].Dequeue();
        _waiting.Remove(instance);
        instance.SceneObject.SetActive(true);
        instance.ActivateTime = (float)Time.Now;
        instance.Activate();
        return instance;
    }

    /// <summary>Null when the chosen pool is empty; no other pool is tried.</summary>
    public IPoolableObject? GetRandom() =>
        pooledObjects.Count > 0 ? GetObject(pooledObjects.GetAt(Rng.Range(0, pooledObjects.Count)).Key) : null;

    /// <summary>Ignores an instance that is already in the pool.</summary>
    public void BackToPool(IPoolableObject poolableObject)
    {
        if (!pooledObjects.TryGetValue(poolableObject.Name, out var pool))
            Log.Error($"There is no pool named {poolableObject.Name}", this);
        var isReturned = pool is not null && _waiting.Add(poolableObject);
        poolableObject.Deactivate();
        // Only now, so that nobody can take it while it is being deactivated.
        if (isReturned)
            pool!.Enqueue(poolableObject);
    }

    /// <summary>The number of pooled instances; before the pools exist, the configured number.</summary>
    public int GetPoolableCount(string name)
    {
        if (EntryExist(name))
            return Pool(name).Count;
        foreach (var (template, count) in PoolObjects)
            if (template.Name == name)
                return count;
        Log.Info("MISSING POOLABLE!!!", this);
        return GetAllPoolableCount();
    }

    /// <inheritdoc cref="GetPoolableCount"/>
    public int GetAllPoolableCount() => initialized ? _waiting.Count : PoolObjects.Values.Sum();

    /// <summary>Returns the object to its pool; false if it doesn't belong to a pool.</summary>
    internal static bool TryReturn(SceneObject target)
    {
        if (
            Instance is not { } pools
            || !target.TryGetComponent(out IPoolableObject? poolable)
            || !pools.EntryExist(poolable.Name)
        )
            return false;
        pools.BackToPool(poolable);
        return true;
    }

    protected override void Initialize()
    {
        base.Initialize();
        StartRoutine(CleanPooling());
    }

    private IEnumerator CleanPooling()
    {
        yield return null;
        foreach (var (template, count) in PoolObjects)
        {
            if (!pooledObjects.TryAdd(template.Name, new()))
            {
                Log.Error($"Two templates share the pool name {template.Name}", this);
                continue;
            }
            for (var i = 0; i < count; i++)
            {
                var instance = Instantiate(template.SceneObject, Transform);
                instance.SetActive(false);
                BackToPool(instance.GetComponent<IPoolableObject>()!);
            }
        }
        initialized = true;
        Log.Info("Pool manager initialized", this);
    }

    // An object that a scene put into the pool is destroyed with that scene.
    private Queue<IPoolableObject> Pool(string name)
    {
        var pool = pooledObjects[name];
        while (pool.TryPeek(out var next) && (!Alive(next) || next.SceneObject.IsDestroyPending))
            _waiting.Remove(pool.Dequeue());
        return pool;
    }
}
