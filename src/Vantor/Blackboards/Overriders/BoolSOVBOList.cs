/*
 * Installs authored bool entries into a blackboard asset in list order, so a later duplicate key
 * overwrites the earlier value.
 */
namespace Vantor;

public sealed class BoolSOVBOList : SOVariableBlackboardOverrider
{
    [Serialized]
    private List<VariableEntry<boolCVK, bool>> _variables = [];

    public override void ApplyOverrides(BaseScriptableVariableBlackboard blackboard)
    {
        foreach (var entry in _variables)
            blackboard.Install(entry.Key, entry.Value);
    }
}
