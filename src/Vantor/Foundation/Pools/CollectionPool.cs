namespace Vantor;

/// <summary>First-in, first-out pool for one type of temporary collection.</summary>
internal sealed class CollectionPool<T>
    where T : class
{
    private readonly Queue<T> _available = new();
    private readonly HashSet<T> _availableSet = new(ReferenceEqualityComparer.Instance);
    private readonly Func<T> _create;
    private readonly Action<T> _clear;

    public CollectionPool(Func<T> create, Action<T> clear)
    {
        (_create, _clear) = (create, clear);
        Runtime.OnReset(() =>
        {
            _available.Clear();
            _availableSet.Clear();
        });
    }

    public T Get()
    {
        if (!_available.TryDequeue(out var item))
            return _create();
        _availableSet.Remove(item);
        _clear(item);
        return item;
    }

    /// <summary>
    /// Returning an instance twice logs an error and is ignored, because two callers would end up sharing it.
    /// </summary>
    public void Return(T item)
    {
        if (!_availableSet.Add(item))
        {
            Log.Error($"A {typeof(T).Name} was returned to its pool twice");
            return;
        }
        _clear(item);
        _available.Enqueue(item);
    }
}
