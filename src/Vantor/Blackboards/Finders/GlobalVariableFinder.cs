namespace Vantor;

/// <summary>Resolves keys in global blackboards.</summary>
public sealed class GlobalVariableFinder : VariableFinder
{
    [Serialized]
    private List<GlobalVariableFindSetup> _globalVariableFindSetups = [];

    private readonly FinderTable<GlobalVariableFindSetup> _table = new();

    public override void OnInitialize() => _table.Add(_globalVariableFindSetups, setup => setup.CheckForAnything, this);

    public override IVariableBlackboard? FindBlackboard(
        IVariableBlackboard requestingBlackboard,
        IVariableKeyProvider key
    ) => Find(_table, requestingBlackboard, key);

    /// <summary>
    /// A listed key is resolved only by its own setup. Other keys use the first wildcard setup that has them.
    /// </summary>
    internal static IVariableBlackboard? Find(
        FinderTable<GlobalVariableFindSetup> table,
        IVariableBlackboard requestingBlackboard,
        IVariableKeyProvider key
    )
    {
        if (table.TryGet(key, out var named))
            return named.FindBlackboard(requestingBlackboard, key);
        foreach (var setup in table.Anything)
        {
            if (setup.FindBlackboard(requestingBlackboard, key) is { } found)
                return found;
        }
        return null;
    }
}
