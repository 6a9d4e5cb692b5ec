/*
 * Installs each source key's ID as read at the moment of applying, so a later change of ID reaches
 * the variable only when this overrider is applied again.
 */
namespace Vantor;

/// <summary>Writes the current IDs of generic keys into string variables.</summary>
public sealed class GenericKeyToStringVBOList : VariableBlackboardOverrider
{
    [Serialized]
    private List<VariableEntry<stringCVK, GenericKey?>> _variables = [];

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        foreach (var entry in _variables)
        {
            // A missing source skips only its own entry.
            if (Alive(entry.Value))
                blackboard.Install(entry.Key, entry.Value.ID);
            else
                Log.Error($"{Name} has no source key for {entry.Key}", this);
        }
    }
}
