/*
 * The base holds the serialized field and installs it when ApplyOverrides runs, so a subclass such
 * as GenericKeyVBO only supplies type arguments.
 */
namespace Vantor;

/// <summary>Installs one declared variable.</summary>
public abstract class GenericSingularVBO<TKey, T> : VariableBlackboardOverrider
    where TKey : CustomVariableKey<T>
{
    [Serialized]
    private VariableCreateField<TKey, T> _field = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) => _field.InstallVariableTo(blackboard);
}

public sealed class GenericKeyVBO : GenericSingularVBO<GenericKeyCVK, GenericKey>;
