namespace Vantor;

/// <summary>
/// Tracks a pool's active and inactive objects in insertion order. Moving an object between the two is O(1) and does
/// not allocate.
/// </summary>
public sealed class PoolRegistry<T>
    where T : class
{
    private readonly Dictionary<T, LinkedListNode<T>> _nodes = new(ReferenceEqualityComparer.Instance);
    private readonly LinkedList<T> _active = new();
    private readonly LinkedList<T> _inactive = new();

    public IReadOnlyCollection<T> ActiveObjects => _active;

    /// <summary>The inactive objects, oldest first.</summary>
    public IReadOnlyCollection<T> InActiveObjects => _inactive;

    public int ActiveCount => _active.Count;

    public int InactiveCount => _inactive.Count;

    public int Count => _nodes.Count;

    public T? FirstInactive => _inactive.First?.Value;

    public bool Contains(T item) => _nodes.ContainsKey(item);

    public bool IsActive(T item) => _nodes.TryGetValue(item, out var node) && node.List == _active;

    /// <summary>Adds an object that is not yet registered.</summary>
    public void Add(T item, bool active) => _nodes.Add(item, (active ? _active : _inactive).AddLast(item));

    /// <summary>Marks an inactive object as active.</summary>
    public void Take(T item) => Move(item == FirstInactive ? _inactive.First! : _nodes[item], _active);

    /// <summary>Marks an object as inactive. Returns false if it was not active.</summary>
    public bool TryReturn(T? item)
    {
        if (item is null || !_nodes.TryGetValue(item, out var node) || node.List != _active)
            return false;
        Move(node, _inactive);
        return true;
    }

    /// <summary>Like <see cref="TryReturn"/>, but logs an error if the object was not active.</summary>
    public bool Return(T? item)
    {
        if (TryReturn(item))
            return true;
        var name = (item as EngineObject)?.Name ?? item?.ToString();
        Log.Error($"Somethings really fishy, {name} wasn't considered as active by this pool", item);
        return false;
    }

    public bool Remove(T item)
    {
        if (!_nodes.Remove(item, out var node))
            return false;
        node.List!.Remove(node);
        return true;
    }

    public void Clear()
    {
        _nodes.Clear();
        _active.Clear();
        _inactive.Clear();
    }

    private static void Move(LinkedListNode<T> node, LinkedList<T> to)
    {
        node.List!.Remove(node);
        to.AddLast(node);
    }
}
