namespace Vantor;

/// <summary>
/// The session-wide subscribers to phase notifications. One removed during a notification is skipped, and one added
/// receives only later notifications.
/// </summary>
internal sealed class PhaseSubscribers<T>
    where T : class
{
    private readonly HashSet<T> _members = [];
    private readonly List<T> _order = [];

    public PhaseSubscribers() => Runtime.OnReset(Clear);

    /// <summary>Returns false if already registered.</summary>
    public bool Add(T member)
    {
        if (!_members.Add(member))
            return false;
        _order.Add(member);
        return true;
    }

    public void Remove(T member)
    {
        if (_members.Remove(member))
            _order.Remove(member);
    }

    /// <summary>
    /// Exceptions are logged, so that one failing subscriber blocks neither the others nor the level.
    /// </summary>
    public void Notify<TArgument>(TArgument argument, Action<T, TArgument> call)
    {
        foreach (var member in _order.ToArray())
            if (_members.Contains(member))
                Boundary.Run(member, target => call(target, argument));
    }

    private void Clear()
    {
        _members.Clear();
        _order.Clear();
    }
}
