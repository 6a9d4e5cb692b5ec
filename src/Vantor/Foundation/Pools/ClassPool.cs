namespace Vantor;

/// <summary>Pools plain objects for one key. Objects are not reset, so callers must set every field they use.</summary>
public class ClassPool<TKey, T>
    where T : class, new()
{
    private readonly PoolRegistry<T> _objects = new();

    protected TKey Key { get; private set; }

    public void Initialize(TKey key, IEnumerable<T?> alreadyInstantiatedObjects, int initialCloneCount)
    {
        Key = key;
        _objects.Clear();
        foreach (var item in alreadyInstantiatedObjects)
            if (item is not null && !_objects.Contains(item))
                _objects.Add(item, active: false);
        for (var i = 0; i < initialCloneCount; i++)
            _objects.Add(CloneOperation(), active: false);
        OnInitializePool();
    }

    public T Retrieve()
    {
        if (_objects.FirstInactive is { } inactive)
        {
            _objects.Take(inactive);
            return inactive;
        }
        var created = CloneOperation();
        _objects.Add(created, active: true);
        return created;
    }

    public void Return(T? item) => _objects.Return(item);

    /// <summary>Like <see cref="Return"/>, but logs no error if the object is not in use.</summary>
    public void ReturnForDestroy(T? item) => _objects.TryReturn(item);

    protected virtual void OnInitializePool() { }

    protected virtual T CloneOperation() => new();
}
