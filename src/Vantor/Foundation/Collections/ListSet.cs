namespace Vantor;

/// <summary>An authored list that is mostly asked what it contains.</summary>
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

    /// <summary>The list may hold an element twice, the set holds it once.</summary>
    public void Add(T element)
    {
        _list.Add(element);
        Set.Add(element);
    }

    /// <summary>Takes one occurrence out of the list, and the element out of the set.</summary>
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

    /// <summary>Builds the set anew, for a list that was changed directly.</summary>
    public void Prepare() => (_set, _created) = ([.. _list], true);
}

public class ListIndexed<T> : ListSet<T>;

public class StringListSet : ListSet<string>;
