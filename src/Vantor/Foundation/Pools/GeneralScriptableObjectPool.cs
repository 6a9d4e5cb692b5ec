namespace Vantor;

/// <summary>Pools clones of stateful assets. The originals are never handed out.</summary>
public class GeneralScriptableObjectPool : Component, IScriptableObjectPool
{
    private readonly Dictionary<IPoolableScriptableObject, PoolRegistry<IPoolableScriptableObject>> _dictionary = [];

    public virtual bool ContainsRegistry(IPoolableScriptableObject original) => _dictionary.ContainsKey(original);

    /// <summary>Whether this pool manages the asset, or the original it was cloned from.</summary>
    public bool ContainsPoolFor(IPoolableScriptableObject originalOrClone) =>
        originalOrClone is { IsInitialized: true, Original: { } original } && _dictionary.ContainsKey(original);

    public virtual void Register(IPoolableScriptableObject original, int initialCount)
    {
        if (original.IsInitialized)
        {
            Log.Error("This object is already initialized in another pool!", original);
            return;
        }
        if (_dictionary.ContainsKey(original))
            return;
        original.InitializeAsOriginal(this);
        var registry = new PoolRegistry<IPoolableScriptableObject>();
        _dictionary.Add(original, registry);
        for (var i = 0; i < initialCount; i++)
            CloneAndInsert(original, registry);
    }

    /// <summary>
    /// Unregisters one clone, or destroys all clones of an original. A later retrieval creates new ones.
    /// </summary>
    public virtual IPoolableScriptableObject? Unregister(IPoolableScriptableObject originalOrClone)
    {
        if (!originalOrClone.IsInitialized)
        {
            Log.Error("Not Initialized", originalOrClone);
            return null;
        }
        if (originalOrClone.OwnerPool != this)
        {
            Log.Error("Not owned by this pool", originalOrClone);
            return null;
        }
        var registry = _dictionary[originalOrClone.Original!];
        if (originalOrClone.IsClone)
        {
            registry.Remove(originalOrClone);
            return originalOrClone;
        }
        IPoolableScriptableObject[] copies = [.. registry.ActiveObjects, .. registry.InActiveObjects];
        registry.Clear();
        foreach (var copy in copies)
        {
            copy.CheckoutDestroy();
            Destroy(copy.SelfSO);
        }
        return originalOrClone;
    }

    public virtual IPoolableScriptableObject? Retrieve(IPoolableScriptableObject original)
    {
        if (!original.IsInitialized)
            Register(original, 1);
        if (original.OwnerPool != this)
        {
            Log.Error($"Owner is not this pool for {original}", original);
            return null;
        }
        if (!_dictionary.TryGetValue(original, out var registry))
        {
            Log.Error($"{original} is a clone; only originals can be retrieved", original);
            return null;
        }
        var copy = registry.FirstInactive ?? CloneAndInsert(original, registry);
        registry.Take(copy);
        copy.CheckoutRetrieval();
        return copy;
    }

    /// <summary>
    /// Returns a clone to the pool. A clone that is not in use is rejected, because two callers would end up sharing
    /// it.
    /// </summary>
    public virtual void Return(IPoolableScriptableObject clone)
    {
        if (clone.Original is null || !_dictionary.TryGetValue(clone.Original, out var registry))
        {
            Log.Error($"{clone} is not a clone from this pool", clone);
            return;
        }
        if (registry.IsActive(clone))
            clone.CheckoutReturn();
        registry.Return(clone);
    }

    private IPoolableScriptableObject CloneAndInsert(
        IPoolableScriptableObject original,
        PoolRegistry<IPoolableScriptableObject> registry
    )
    {
        var copy = (IPoolableScriptableObject)Instantiate(original.SelfSO);
        copy.InitializeAsClone(this, original);
        registry.Add(copy, active: false);
        return copy;
    }
}
