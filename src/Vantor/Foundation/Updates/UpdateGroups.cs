namespace Vantor;

/// <summary>The update groups of one tick, run in their configured order.</summary>
internal sealed class UpdateGroups
{
    private readonly List<List<Action>> _inOrder = [];
    private readonly Dictionary<string, List<Action>> _byTag = [];

    /// <summary>Adds an empty group for each key, skipping null and duplicate keys.</summary>
    public void Configure(List<GenericKey> keys)
    {
        foreach (var key in keys)
        {
            var group = new List<Action>();
            if (Alive(key) && _byTag.TryAdd(key.ID, group))
                _inOrder.Add(group);
        }
    }

    public void Add(string tag, Action action)
    {
        if (_byTag.TryGetValue(tag, out var group))
            group.Add(action);
    }

    public void Remove(string tag, Action action)
    {
        if (_byTag.TryGetValue(tag, out var group))
            group.Remove(action);
    }

    /// <summary>
    /// Callbacks added to the running group first run on the next tick. Nothing may be removed during the call.
    /// </summary>
    public void Run(object source)
    {
        foreach (var group in _inOrder)
        {
            var count = group.Count;
            for (var i = 0; i < count; i++)
                Boundary.Run(group[i], source);
        }
    }
}
