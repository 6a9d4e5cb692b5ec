using System.Collections;

namespace Vantor;

/// <summary>
/// A list that raises an event on every change, exposed with an abstract element type and authored with a concrete one.
/// The owner calls <see cref="InitializeIfNot"/> before first use to load the authored elements.
/// </summary>
public sealed class SignalingList<TAbstract, TConcrete> : IList<TAbstract>, IReadOnlyList<TAbstract>, IStoreNotice
{
    /// <summary>The authored elements.</summary>
    [Serialized]
    private List<TConcrete> _concreteList = [];

    /// <summary>Takes the place of the authored elements when a stored list has elements of other types.</summary>
    [Serialized]
    private List<TAbstract> _mixedList = [];

    /// <summary>Ignores duplicates.</summary>
    [Serialized]
    private bool _unique;

    [Serialized]
    private bool _isInitialized;

    private readonly List<TAbstract> _list = [];
    private readonly HashSet<TAbstract> _set = [];

    public SignalingList() { }

    public SignalingList(bool unique) => _unique = unique;

    public event Action<SignalingList<TAbstract, TConcrete>, TAbstract>? onAdd;
    public event Action<SignalingList<TAbstract, TConcrete>, TAbstract>? onRemove;
    public event Action<SignalingList<TAbstract, TConcrete>>? onChange;

    /// <summary>The arguments are the list, the index, the old element and the new element.</summary>
    public event Action<SignalingList<TAbstract, TConcrete>, int, TAbstract, TAbstract>? onSetIndex;

    public bool IsUnique => _unique;

    public bool IsInitialized => _isInitialized;

    public bool IsReadOnly => false;

    public int Count => _list.Count;

    /// <summary>
    /// The distinct elements. In a non-unique list, removing one of two duplicates also removes the element from this
    /// set.
    /// </summary>
    public HashSet<TAbstract> Set => _set;

    public TAbstract this[int index]
    {
        get => _list[index];
        set
        {
            var old = _list[index];
            if (!_set.Contains(value))
            {
                _set.Remove(old);
                _set.Add(value);
            }
            else if (_unique)
            {
                return;
            }
            _list[index] = value;
            onSetIndex?.Invoke(this, index, old, value);
            onChange?.Invoke(this);
        }
    }

    public void InitializeIfNot()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        foreach (var item in _mixedList.Count > 0 ? _mixedList : _concreteList.Cast<TAbstract>())
            if (_set.Add(item) || !_unique)
                _list.Add(item);
    }

    public void Add(TAbstract item) => Insert(_list.Count, item);

    public void Insert(int index, TAbstract item)
    {
        if (!_set.Add(item) && _unique)
            return;
        _list.Insert(index, item);
        onAdd?.Invoke(this, item);
        onChange?.Invoke(this);
    }

    /// <summary>A non-unique list raises the remove event even if the item was not found.</summary>
    public bool Remove(TAbstract item)
    {
        if (!_set.Remove(item) && _unique)
            return false;
        var removed = _list.Remove(item);
        RaiseRemoved(item);
        return removed;
    }

    public void RemoveAt(int index)
    {
        var item = _list[index];
        if (!_set.Remove(item) && _unique)
            return;
        _list.RemoveAt(index);
        RaiseRemoved(item);
    }

    /// <summary>Raises one change event and no remove events.</summary>
    public void Clear()
    {
        _set.Clear();
        _list.Clear();
        onChange?.Invoke(this);
    }

    public bool Contains(TAbstract item) => _unique ? _set.Contains(item) : _list.Contains(item);

    public int IndexOf(TAbstract item) => _list.IndexOf(item);

    public void CopyTo(TAbstract[] array, int arrayIndex) => _list.CopyTo(array, arrayIndex);

    public List<TAbstract>.Enumerator GetEnumerator() => _list.GetEnumerator();

    IEnumerator<TAbstract> IEnumerable<TAbstract>.GetEnumerator() => _list.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => _list.GetEnumerator();

    /// <summary>Serialization and cloning capture the current contents.</summary>
    void IStoreNotice.BeforeStore()
    {
        if (!_isInitialized && _list.Count == 0)
            return;
        InitializeIfNot();
        _concreteList = [.. _list.OfType<TConcrete>()];
        _mixedList = _concreteList.Count < _list.Count ? [.. _list] : [];
    }

    void IStoreNotice.AfterLoad()
    {
        if (!_isInitialized)
            return;
        _list.Clear();
        _set.Clear();
        _isInitialized = false;
        InitializeIfNot();
    }

    private void RaiseRemoved(TAbstract item)
    {
        onRemove?.Invoke(this, item);
        onChange?.Invoke(this);
    }
}
