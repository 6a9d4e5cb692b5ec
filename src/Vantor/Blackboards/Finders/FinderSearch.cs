namespace Vantor;

/// <summary>
/// Resolves keys that a blackboard lacks through its finders. A recursive search for the same key fails instead of
/// looping.
/// </summary>
internal sealed class FinderSearch(IVariableBlackboard owner)
{
    private readonly HashSet<IVariableKeyProvider> _keysInProgress = [];
    private IReadOnlyList<IVariableFinder> _finders = [];

    public void Use(IReadOnlyList<IVariableFinder> finders)
    {
        _finders = finders;
        for (var i = 0; i < finders.Count; i++)
        {
            if (Alive(finders[i]))
                finders[i].InitializeIfNot();
        }
    }

    public bool HasKey(IVariableKeyProvider key)
    {
        if (!Begin(key))
            return false;
        try
        {
            return FindBlackboard(key) is not null;
        }
        finally
        {
            _keysInProgress.Remove(key);
        }
    }

    /// <summary>Returns true if a blackboard was found, even if its variable has another type.</summary>
    public bool Find<T>(IVariableKeyProvider<T> key, out IVariable<T>? variable)
    {
        variable = null;
        if (!Begin(key))
            return false;
        try
        {
            var found = FindBlackboard(key);
            variable = found?.Get(key, false);
            return found is not null;
        }
        finally
        {
            _keysInProgress.Remove(key);
        }
    }

    private bool Begin(IVariableKeyProvider key) => _finders.Count > 0 && _keysInProgress.Add(key);

    private IVariableBlackboard? FindBlackboard(IVariableKeyProvider key)
    {
        for (var i = 0; i < _finders.Count; i++)
        {
            if (Alive(_finders[i]) && _finders[i].FindBlackboard(owner, key) is { } found)
                return found;
        }
        return null;
    }
}
