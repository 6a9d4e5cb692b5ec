using System.Collections;

namespace Vantor;

/// <summary>
/// A list of authored components, optionally followed by those found on one object. Resolved on first use.
/// </summary>
public sealed class ComponentList<T> : IList<T>
    where T : class
{
    /// <summary>Also includes the matching components on <see cref="_point"/>.</summary>
    [Serialized]
    private bool _fromTransform;

    [Serialized]
    private List<T> _components = [];

    [Serialized]
    private Transform? _point;

    private List<T>? _found;

    public int Count => GetComponents().Count;

    public bool IsReadOnly => false;

    public T this[int index]
    {
        get => GetComponents()[index];
        set => GetComponents()[index] = value;
    }

    public List<T> GetComponents()
    {
        if (_found is not null)
            return _found;
        _found = [.. _components];
        if (_fromTransform && Alive(_point))
            _found.AddRange(_point.GetComponents<T>());
        return _found;
    }

    /// <summary>Copies the configuration for another owner, which resolves the components itself.</summary>
    public ComponentList<T> Copy() =>
        new()
        {
            _fromTransform = _fromTransform,
            _components = [.. _components],
            _point = _point,
        };

    public void Add(T item) => GetComponents().Add(item);

    public void Insert(int index, T item) => GetComponents().Insert(index, item);

    public bool Remove(T item) => GetComponents().Remove(item);

    public void RemoveAt(int index) => GetComponents().RemoveAt(index);

    public void Clear() => GetComponents().Clear();

    public bool Contains(T item) => GetComponents().Contains(item);

    public int IndexOf(T item) => GetComponents().IndexOf(item);

    public void CopyTo(T[] array, int arrayIndex) => GetComponents().CopyTo(array, arrayIndex);

    public List<T>.Enumerator GetEnumerator() => GetComponents().GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
