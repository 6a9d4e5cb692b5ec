namespace Vantor;

/// <summary>Those who are told of phases, for the whole run. Who leaves during a call is skipped, who joins is told from the next one on.</summary>
internal sealed class PhaseAudience<T>
    where T : class
{
    private readonly HashSet<T> _members = [];
    private readonly List<T> _order = [];

    public PhaseAudience() => Runtime.OnReset(Clear);

    /// <summary>False for one that is a member already.</summary>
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

    /// <summary>One that fails must not hold up the others, nor the level.</summary>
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
