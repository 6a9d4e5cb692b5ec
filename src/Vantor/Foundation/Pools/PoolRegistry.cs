namespace Vantor;

/// <summary>A pool's objects, in use or spare, both in the order in which they came. Moving one costs the same however many there are, and allocates nothing.</summary>
public sealed class PoolRegistry<T>
    where T : class
{
    private readonly Dictionary<T, LinkedListNode<T>> _nodes = new(ReferenceEqualityComparer.Instance);
    private readonly LinkedList<T> _active = new();
    private readonly LinkedList<T> _inactive = new();

    public IReadOnlyCollection<T> ActiveObjects => _active;

    /// <summary>The spare ones, the longest spare first.</summary>
    public IReadOnlyCollection<T> InActiveObjects => _inactive;

    public int ActiveCount => _active.Count;

    public int InactiveCount => _inactive.Count;

    public int Count => _nodes.Count;

    public T? FirstInactive => _inactive.First?.Value;

    public bool Contains(T item) => _nodes.ContainsKey(item);

    public bool IsActive(T item) => _nodes.TryGetValue(item, out var node) && node.List == _active;

    /// <summary>Adds an object that isn't listed yet.</summary>
    public void Add(T item, bool active) => _nodes.Add(item, (active ? _active : _inactive).AddLast(item));

    /// <summary>Marks a spare object as in use.</summary>
    public void Take(T item) => Move(_nodes[item], _active);

    /// <summary>Makes an object spare again; false when it isn't in use.</summary>
    public bool TryReturn(T? item)
    {
        if (item is null || !_nodes.TryGetValue(item, out var node) || node.List != _active)
            return false;
        Move(node, _inactive);
        return true;
    }

    /// <summary>As <see cref="TryReturn"/>, for callers who have no business returning what isn't in use.</summary>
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
