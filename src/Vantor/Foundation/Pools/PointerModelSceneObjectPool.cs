namespace Vantor;

/// <summary>Manages one pool per template, creating each on first use.</summary>
public abstract class PointerModelSceneObjectPool : Component, ISceneObjectPoolKeeper
{
    private static ISceneObjectPoolKeeper? _mainInstance;

    private readonly Dictionary<SceneObject, ISceneObjectPool> _sceneObjectPools = [];
    private bool _isInitialized;

    static PointerModelSceneObjectPool() => Runtime.OnReset(() => _mainInstance = null);

    /// <summary>The process-wide main keeper, created on demand.</summary>
    public static ISceneObjectPoolKeeper MainInstance
    {
        get
        {
            if (!Alive(_mainInstance))
                new SceneObject("[Runtime Initialized Pool]")
                    .AddComponent<PMDefaultHandledSceneObjectPool>()
                    .Initialize(true);
            return _mainInstance!;
        }
    }

    public virtual void Initialize(bool isMainInstance)
    {
        _sceneObjectPools.Clear();
        if (isMainInstance)
            _mainInstance = this;
        _isInitialized = true;
    }

    public virtual SceneObject? Retrieve(SceneObject template)
    {
        InitializeIfNot();
        if (_sceneObjectPools.TryGetValue(template, out var pool))
            return pool.Retrieve();
        pool = CreateDefaultPool(template);
        if (pool is null)
        {
            Log.Error(
                $"Pool doesn't exist for,{template.Name}, could not create a default pool for it as well, returning null!",
                template
            );
            return null;
        }
        _sceneObjectPools.Add(template, pool);
        return pool.Retrieve();
    }

    public virtual bool ContainsPool(SceneObject template) => _sceneObjectPools.ContainsKey(template);

    public virtual bool ContainsPoolAndHasAvailableObject(SceneObject template) =>
        _sceneObjectPools.TryGetValue(template, out var pool) && pool.HasAvailableObject;

    /// <summary>
    /// Keeps the pools of the listed templates, creates the missing ones, and destroys all others along with their
    /// objects.
    /// </summary>
    public virtual void OverridePools(List<PoolInfo> poolInfos)
    {
        InitializeIfNot();
        var wanted = new Dictionary<SceneObject, PoolInfo>();
        foreach (var info in poolInfos)
            wanted.TryAdd(info.Prefab, info);
        foreach (var (template, pool) in _sceneObjectPools.ToArray())
            if (!Alive(pool.PoolObjectParent) || !wanted.ContainsKey(template))
                TryRemovePool(template);
        foreach (var (template, info) in wanted)
            if (!ContainsPool(template))
                TryAddPool(
                    Alive(info.Parent) ? info.Parent : new SceneObject(Name + "[PoolParent]").Transform,
                    template,
                    info.AlreadyInstantiatedObjects,
                    info.InitialCount
                );
    }

    public virtual void TryAddPool(
        Transform? parent,
        SceneObject template,
        List<SceneObject>? instantiated,
        int initialCount
    )
    {
        InitializeIfNot();
        if (ContainsPool(template))
            return;
        // Registered first, because an object may retrieve another of its template while it is being created.
        var pool = new SceneObjectPool();
        _sceneObjectPools.Add(template, pool);
        pool.Initialize(parent, template, instantiated, initialCount);
    }

    public virtual void TryRemovePool(SceneObject template)
    {
        InitializeIfNot();
        if (_sceneObjectPools.Remove(template, out var pool))
            pool.Remove();
    }

    public virtual void DeleteInactive(int count)
    {
        foreach (var pool in _sceneObjectPools.Values)
            pool.DeleteInactive(count);
    }

    public virtual void DeleteAllInactive()
    {
        foreach (var pool in _sceneObjectPools.Values)
            pool.DeleteAllInactive();
    }

    /// <summary>Trims each pool by its average number of idle objects.</summary>
    public virtual void OptimizeByAverageUsage()
    {
        foreach (var pool in _sceneObjectPools.Values)
        {
            pool.EvaluateUsage();
            if (pool.AverageInactiveCountPerRetrieve < 0)
                pool.DeleteInactive((int)-pool.AverageInactiveCountPerRetrieve);
        }
    }

    public virtual void Remove()
    {
        foreach (var pool in _sceneObjectPools.Values)
            pool.Remove();
    }

    /// <summary>Registers an existing pool unless the template already has one. Returns the registered pool.</summary>
    public ISceneObjectPool AddPool(SceneObject template, ISceneObjectPool pool)
    {
        InitializeIfNot();
        if (_sceneObjectPools.TryAdd(template, pool))
            return pool;
        Log.Info($"Already contains pool for {template.Name}", template);
        return _sceneObjectPools[template];
    }

    /// <summary>Returns an empty pool for a template that has none, or null if it can't be pooled.</summary>
    protected virtual ISceneObjectPool? CreateDefaultPool(SceneObject template) => null;

    private void InitializeIfNot()
    {
        if (!_isInitialized)
            Initialize(false);
    }
}
