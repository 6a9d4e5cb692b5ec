/*
 * Passes each authored pair to Install in list order, so the last entry for a repeated key decides
 * the value.
 */
namespace Vantor;

/// <summary>Installs an authored list of key-value pairs.</summary>
public abstract class VarListVBO<TKey, TValue> : VariableBlackboardOverrider
    where TKey : CustomVariableKey<TValue>
{
    /// <summary>Keys and their initial values.</summary>
    [Serialized]
    private List<VariableEntry<TKey, TValue>> _variables = [];

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        foreach (var entry in _variables)
            blackboard.Install(entry.Key, entry.Value);
    }
}

/// <summary>
/// Leaves both types unconstrained, which lets a string key be paired with a GenericKey source.
/// </summary>
public record struct VariableEntry<TKey, TValue>
{
    [Serialized]
    public TKey? Key;

    [Serialized]
    public TValue Value;
}
