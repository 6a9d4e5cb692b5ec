namespace Vantor;

/// <summary>Answers keys from global blackboards.</summary>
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

    /// <summary>A named key is answered by its own setup or not at all; for others the first setup that has it wins.</summary>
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
