namespace Vantor;

/// <summary>Resolves keys in another blackboard that the requesting one holds in a variable.</summary>
public sealed class IVariableBlackboardCVKVariableFinder : VariableFinder
{
    [Serialized]
    private List<IVariableBlackboardCVKRelativeSetup> _blackboardCVKSetup = [];

    private readonly FinderTable<IVariableBlackboardCVKRelativeSetup> _table = new();

    public override void OnInitialize() => _table.Add(_blackboardCVKSetup, setup => setup.CheckForAnything, this);

    /// <summary>
    /// A listed key fails if its blackboard is unreachable. If that blackboard only lacks the key, the wildcard setups
    /// are searched, last to first.
    /// </summary>
    public override IVariableBlackboard? FindBlackboard(
        IVariableBlackboard requestingBlackboard,
        IVariableKeyProvider key
    )
    {
        if (_table.TryGet(key, out var named))
        {
            if (named.Reach(requestingBlackboard) is not { } held)
                return null;
            if (held.HasKey(key, true))
                return held;
        }
        for (var i = _table.Anything.Count - 1; i >= 0; i--)
        {
            if (_table.Anything[i].Reach(requestingBlackboard) is { } held && held.HasKey(key, true))
                return held;
        }
        return null;
    }
}

public sealed class IVariableBlackboardCVKRelativeSetup : FinderSetup
{
    /// <summary>The variable that holds the blackboard.</summary>
    [Serialized]
    public IVariableBlackboardCVK? BlackboardCVK;

    /// <summary>Resolves any key.</summary>
    [Serialized]
    public bool CheckForAnything;

    /// <summary>Returns the referenced blackboard, or null if it is missing or is the requesting one.</summary>
    internal IVariableBlackboard? Reach(IVariableBlackboard requestingBlackboard)
    {
        if (!Alive(BlackboardCVK) || !requestingBlackboard.TryGet(BlackboardCVK, out var variable))
            return null;
        var held = variable?.Value;
        return Alive(held) && held != requestingBlackboard ? held : null;
    }
}
