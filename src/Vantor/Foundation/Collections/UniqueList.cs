/*
 * Pairs a serialized list, which holds the order, with a set that decides whether Add and Remove
 * do anything. Both are updated before the events are raised, so handlers see the finished change.
 * Elements returns the list itself, and edits made through it bypass the set and the events.
 */
namespace Vantor;

/// <summary>A list without duplicates that raises an event on every change.</summary>
public sealed class UniqueList<T> : IStoreNotice
{
    [Serialized]
    private List<T> _elements = [];

    private readonly HashSet<T> _set = [];

    public event Action<UniqueList<T>, T>? onAdded;
    public event Action<UniqueList<T>, T>? onRemoved;
    public event Action<UniqueList<T>>? onChanged;

    public List<T> Elements => _elements;

    public void Add(T element)
    {
        if (!_set.Add(element))
            return;
        _elements.Add(element);
        onAdded?.Invoke(this, element);
        onChanged?.Invoke(this);
    }

    public void Remove(T element)
    {
        if (!_set.Remove(element))
            return;
        _elements.Remove(element);
        onRemoved?.Invoke(this, element);
        onChanged?.Invoke(this);
    }

    public bool Contains(T element) => _set.Contains(element);

    /// <summary>Replaces the contents. No remove events are raised for the old elements.</summary>
    public void CreateFrom(IReadOnlyList<T> list, bool withEvents)
    {
        // Without this copy, clearing _elements would also empty the input.
        if (ReferenceEquals(list, _elements))
            list = [.. list];
        _elements.Clear();
        _set.Clear();
        for (var i = 0; i < list.Count; i++)
        {
            if (withEvents)
                Add(list[i]);
            else if (_set.Add(list[i]))
                _elements.Add(list[i]);
        }
    }

    void IStoreNotice.BeforeStore() { }

    /// <summary>
    /// Refills the unserialized set and drops duplicates: [A, A, B] becomes [A, B].
    /// </summary>
    void IStoreNotice.AfterLoad() => CreateFrom(_elements, false);
}
