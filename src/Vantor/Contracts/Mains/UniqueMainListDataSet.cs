/*
 * Keeps the group twice: a set answers membership and rejects duplicates, while a list preserves
 * the order. Add and Remove change both, then notify subscribers, so the two must always hold the
 * same mains.
 */
namespace Vantor;

/// <summary>A named group of distinct mains, in insertion order.</summary>
public class UniqueMainListDataSet : MBDataSet
{
    private readonly string _listID;
    private readonly List<IMainBehaviour> _mainList = [];
    private readonly HashSet<IMainBehaviour> _mainSet = [];
    private readonly CallbackList<Action<UniqueMainListDataSet, IMainBehaviour>> _added = new();
    private readonly CallbackList<Action<UniqueMainListDataSet, IMainBehaviour>> _removed = new();
    private readonly CallbackList<Action<UniqueMainListDataSet>> _changed = new();

    public UniqueMainListDataSet()
        : this("") { }

    public UniqueMainListDataSet(string listID) => _listID = listID;

    /// <summary>
    /// This is the live list, not a copy. Changing it directly would leave the set out of step and
    /// raise no event.
    /// </summary>
    public List<IMainBehaviour> MainList => _mainList;

    public event Action<UniqueMainListDataSet, IMainBehaviour> onAdded
    {
        add => _added.Add(value);
        remove => _added.Remove(value);
    }

    public event Action<UniqueMainListDataSet, IMainBehaviour> onRemoved
    {
        add => _removed.Add(value);
        remove => _removed.Remove(value);
    }

    public event Action<UniqueMainListDataSet> onChanged
    {
        add => _changed.Add(value);
        remove => _changed.Remove(value);
    }

    public bool Contains(IMainBehaviour main) => _mainSet.Contains(main);

    public void Add(IMainBehaviour main)
    {
        // The set decides first, so a duplicate is logged and leaves list and subscribers
        // untouched.
        if (!_mainSet.Add(main))
        {
            Log.Error(
                $"You've already added main with name {main.Name} to {_listID} list, something is wrong with your logic"
            );
            return;
        }
        _mainList.Add(main);
        Raise(_added, main);
    }

    public void Remove(IMainBehaviour main)
    {
        if (!_mainSet.Remove(main))
        {
            Log.Error($"Main with name {main.Name} is already doesn't exist in {_listID} UniqueMainListDataSet");
            return;
        }
        // Searches the list linearly and shifts later mains forward, which keeps their order. Both
        // collections are updated before the handlers run, so Contains is already false for them.
        _mainList.Remove(main);
        Raise(_removed, main);
    }

    /// <summary>
    /// The specific event comes first, then the general one.
    /// </summary>
    private void Raise(CallbackList<Action<UniqueMainListDataSet, IMainBehaviour>> handlers, IMainBehaviour main)
    {
        handlers.Raise(this, main);
        _changed.Raise(this);
    }
}
