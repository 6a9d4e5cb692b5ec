namespace Vantor;

/// <summary>Resolves keys in the blackboards of related actors.</summary>
public sealed class RelativeVariableFinder : VariableFinder
{
    [Serialized]
    private List<RelativeSetup> _relativeSetups = [];

    private readonly FinderTable<RelativeSetup> _table = new();

    public override void OnInitialize() => _table.Add(_relativeSetups, setup => setup.CheckForAnything, this);

    /// <summary>
    /// A listed key can also be resolved by the relative's own finders. Wildcard setups only provide variables they
    /// hold directly.
    /// </summary>
    public override IVariableBlackboard? FindBlackboard(
        IVariableBlackboard requestingBlackboard,
        IVariableKeyProvider key
    )
    {
        if (_table.TryGet(key, out var named) && named.GetBlackboard() is { } related && related.HasKey(key, true))
            return related;
        foreach (var setup in _table.Anything)
        {
            var blackboard = setup.GetBlackboard();
            if (blackboard is not null && blackboard != requestingBlackboard && blackboard.HasKey(key, false))
                return blackboard;
        }
        return null;
    }
}

public sealed class RelativeSetup : FinderSetup
{
    [Serialized]
    public RelationStackDefinition? RelationStack;

    /// <summary>Resolves any key.</summary>
    [Serialized]
    public bool CheckForAnything;

    internal IVariableBlackboard? GetBlackboard() =>
        Alive(RelationStack) && RelationStack.GetBlackboard() is { } blackboard && Alive(blackboard)
            ? blackboard
            : null;
}
