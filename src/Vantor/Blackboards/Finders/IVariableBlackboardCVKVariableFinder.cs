namespace Vantor;

/// <summary>Answers keys from another blackboard that the asking one holds in a variable.</summary>
public sealed class IVariableBlackboardCVKVariableFinder : VariableFinder
{
    [Serialized]
    private List<IVariableBlackboardCVKRelativeSetup> _blackboardCVKSetup = [];

    private readonly FinderTable<IVariableBlackboardCVKRelativeSetup> _table = new();

    public override void OnInitialize() => _table.Add(_blackboardCVKSetup, setup => setup.CheckForAnything, this);

    /// <summary>
    /// A named key whose blackboard can't be reached has no answer; one that its blackboard lacks is looked for in those
    /// asked for anything, of which the last one that has it wins.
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

    /// <summary>Answers any key.</summary>
    [Serialized]
    public bool CheckForAnything;

    /// <summary>The held blackboard; none when it is missing or the asking one itself.</summary>
    internal IVariableBlackboard? Reach(IVariableBlackboard requestingBlackboard)
    {
        if (!Alive(BlackboardCVK) || !requestingBlackboard.TryGet(BlackboardCVK, out var variable))
            return null;
        var held = variable?.Value;
        return Alive(held) && held != requestingBlackboard ? held : null;
    }
}
