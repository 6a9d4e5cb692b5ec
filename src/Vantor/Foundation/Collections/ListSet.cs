namespace Vantor;

/// <summary>A serialized list with fast membership tests.</summary>
public class ListSet<T>
{
    [Serialized]
    private List<T> _list = [];

    private HashSet<T> _set = [];
    private bool _created;

    public List<T> List => _list;

    public HashSet<T> Set
    {
        get
        {
            if (!_created)
                Prepare();
            return _set;
        }
    }

    /// <summary>The list may contain duplicates; the set does not.</summary>
    public void Add(T element)
    {
        _list.Add(element);
        Set.Add(element);
    }

    /// <summary>Removes one occurrence from the list and removes the element from the set.</summary>
    public void Remove(T element)
    {
        _list.Remove(element);
        Set.Remove(element);
    }

    public bool Contains(T element) => Set.Contains(element);

    public void Clear()
    {
        _list.Clear();
        Set.Clear();
    }

    /// <summary>Rebuilds the set. Call it after modifying the list directly.</summary>
    public void Prepare() => (_set, _created) = ([.. _list], true);
}

public class ListIndexed<T> : ListSet<T>;

public class StringListSet : ListSet<string>;
