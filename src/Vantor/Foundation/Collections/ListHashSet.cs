/*
 * Keeps a serialized list and a lookup set in step. The set is built from the list on first use,
 * so loaded data needs no separate setup call. The single-item methods change both collections and
 * then raise events, while the bulk set operations change the set, rewrite the list from it and
 * raise none. The list is a public field: once the set exists, direct edits to the list do not
 * reach it.
 */
using System.Collections;

namespace Vantor;

/// <summary>
/// A serialized list backed by a set. Lookup, count and enumeration use the set; indexing uses the list. Only enabled
/// events are raised.
/// </summary>
public class ListHashSet<T> : ISet<T>, IList<T>
{
    [Serialized]
    private bool _enableAddEvent;

    [Serialized]
    private bool _enableRemoveEvent;

    [Serialized]
    private bool _enableChangedEvent;

    [Serialized]
    public List<T> List = [];

    private HashSet<T> _set = [];
    /// <summary>
    /// Stays false until the first read of Set, so values put into List before then, as by loading,
    /// are picked up.
    /// </summary>
    private bool _isSetCreated;

    /// <summary>
    /// Leaves all three event flags false, so no event is raised unless serialized data turns one
    /// on.
    /// </summary>
    public ListHashSet() { }

    public ListHashSet(bool addEvent, bool removeEvent, bool changedEvent) =>
        (_enableAddEvent, _enableRemoveEvent, _enableChangedEvent) = (addEvent, removeEvent, changedEvent);

    public event Action<ListHashSetAddArgs<T>>? onAdd;
    public event Action<ListHashSetRemoveArgs<T>>? onRemove;
    public event Action<ListHashSetChangeArgs<T>>? onChanged;

    /// <summary>
    /// Counts distinct elements: a list of [A, A, B] gives 2, although index 2 is valid. Loop over
    /// List.Count when indexing.
    /// </summary>
    public int Count => Set.Count;

    public bool IsReadOnly => false;

    private HashSet<T> Set
    {
        get
        {
            // Copying into the set drops duplicates but leaves them in the list.
            if (!_isSetCreated)
                (_set, _isSetCreated) = ([.. List], true);
            return _set;
        }
    }

    /// <summary>
    /// Setting a value that is already in the set is ignored. The remove and add events are raised before the change
    /// event.
    /// </summary>
    public T this[int index]
    {
        get => List[index];
        set
        {
            if (Set.Contains(value))
                return;
            var old = List[index];
            if (!EqualityComparer<T>.Default.Equals(old, value))
            {
                // Handlers run before either collection changes. With [A, B] and this[0] = C, they
                // are told that A goes and C comes while the list still reads [A, B]; it becomes
                // [C, B] afterwards.
                RaiseRemove(old);
                RaiseAdd(value);
            }
            List[index] = value;
            Set.Remove(old);
            Set.Add(value);
            RaiseChanged();
        }
    }

    public void AddItem(T item) => Add(item);

    public bool Add(T item)
    {
        // The set must come first. On first use it is built from the list, so appending to the
        // list beforehand would make this call find the item and report a duplicate.
        if (!Set.Add(item))
            return false;
        List.Add(item);
        RaiseChanged();
        RaiseAdd(item);
        return true;
    }

    void ICollection<T>.Add(T item) => Add(item);

    public bool Remove(T item)
    {
        if (!Set.Remove(item))
            return false;
        List.Remove(item);
        RaiseChanged();
        RaiseRemove(item);
        return true;
    }

    /// <summary>Inserts without checking for duplicates, and raises only the change event.</summary>
    public void Insert(int index, T item)
    {
        var set = Set;
        // An index out of range throws here, before the set changes.
        List.Insert(index, item);
        set.Add(item);
        RaiseChanged();
    }

    public void RemoveAt(int index)
    {
        // Read before anything is removed, because the event needs the item. A bad index throws
        // here with both collections intact.
        var item = List[index];
        Set.Remove(item);
        List.RemoveAt(index);
        RaiseChanged();
        RaiseRemove(item);
    }

    public void Clear()
    {
        // Avoids copying the list when nobody would receive the events.
        if (_enableRemoveEvent && onRemove is not null)
        {
            // Loops over a copy, so a handler may change the list without breaking the
            // enumeration. The items are still present while the handlers run.
            foreach (var item in List.ToArray())
                RaiseRemove(item);
        }
        List.Clear();
        Set.Clear();
        RaiseChanged();
    }

    public bool Contains(T item) => Set.Contains(item);

    public int IndexOf(T item) => List.IndexOf(item);

    public void CopyTo(T[] array, int arrayIndex) => Set.CopyTo(array, arrayIndex);

    public HashSet<T>.Enumerator GetEnumerator() => Set.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => Set.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => Set.GetEnumerator();

    public void ExceptWith(IEnumerable<T> other)
    {
        Set.ExceptWith(other);
        RefillList();
    }

    public void IntersectWith(IEnumerable<T> other)
    {
        Set.IntersectWith(other);
        RefillList();
    }

    /// <summary>
    /// Keeps what is in exactly one of the two: {A, B} with {B, C} leaves {A, C}.
    /// </summary>
    public void SymmetricExceptWith(IEnumerable<T> other)
    {
        Set.SymmetricExceptWith(other);
        RefillList();
    }

    public void UnionWith(IEnumerable<T> other)
    {
        Set.UnionWith(other);
        RefillList();
    }

    public bool IsSubsetOf(IEnumerable<T> other) => Set.IsSubsetOf(other);

    public bool IsProperSubsetOf(IEnumerable<T> other) => Set.IsProperSubsetOf(other);

    public bool IsSupersetOf(IEnumerable<T> other) => Set.IsSupersetOf(other);

    public bool IsProperSupersetOf(IEnumerable<T> other) => Set.IsProperSupersetOf(other);

    public bool Overlaps(IEnumerable<T> other) => Set.Overlaps(other);

    public bool SetEquals(IEnumerable<T> other) => Set.SetEquals(other);

    public bool ContainsAny(IEnumerable<T> other) => Set.Overlaps(other);

    /// <summary>
    /// An empty argument gives true here and in ContainsNone, but false in ContainsAny.
    /// </summary>
    public bool ContainsAll(IEnumerable<T> other) => Set.IsSupersetOf(other);

    public bool ContainsNone(IEnumerable<T> other) => !Set.Overlaps(other);

    private void RefillList()
    {
        // Reads _set directly, so callers must have gone through Set first; with an unbuilt set
        // this would wipe the list. The list takes on the set's enumeration order.
        List.Clear();
        List.AddRange(_set);
    }

    private void RaiseAdd(T item)
    {
        if (_enableAddEvent)
            onAdd?.Invoke(new(this, item));
    }

    private void RaiseRemove(T item)
    {
        if (_enableRemoveEvent)
            onRemove?.Invoke(new(this, item));
    }

    private void RaiseChanged()
    {
        if (_enableChangedEvent)
            onChanged?.Invoke(new(this));
    }
}

public readonly record struct ListHashSetAddArgs<T>(ListHashSet<T> Sender, T Added);

public readonly record struct ListHashSetRemoveArgs<T>(ListHashSet<T> Sender, T Removed);

public readonly record struct ListHashSetChangeArgs<T>(ListHashSet<T> Sender);
