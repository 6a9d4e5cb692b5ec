/*
 * Builds a finder table from the authored setups on initialization, then passes each lookup to the
 * static search in GlobalVariableFinder, so both finders share one set of rules. Before
 * initialization the table is empty and resolves nothing.
 */
namespace Vantor;

/// <summary>Resolves the keys of blackboard assets in global blackboards.</summary>
public sealed class SOGlobalVariableFinder : SOVariableFinder
{
    [Serialized]
    private List<GlobalVariableFindSetup> _globalVariableFindSetups = [];

    private readonly FinderTable<GlobalVariableFindSetup> _table = new();

    public override void OnInitialize() => _table.Add(_globalVariableFindSetups, setup => setup.CheckForAnything, this);

    public override IVariableBlackboard? FindBlackboard(
        IVariableBlackboard requestingBlackboard,
        IVariableKeyProvider key
    ) => GlobalVariableFinder.Find(_table, requestingBlackboard, key);
}
