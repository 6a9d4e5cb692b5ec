/*
 * Declares the variable keys for conditions and for a map from scene objects to conditions. The
 * overrider fills such a map from its serialized entries and installs it on a blackboard.
 */
namespace Vantor;

public sealed class IConditionCVK : CustomVariableKey<IContinuousCondition>;

public sealed class SOConditionCVK : CustomVariableKey<SOCondition>;

public sealed class SceneObjectToMonoConditionDictionary : Dictionary<SceneObject, MonoCondition>;

public sealed class SceneObjectToMonoConditionDictionaryCVK : CustomVariableKey<SceneObjectToMonoConditionDictionary>;

/// <summary>Installs a map from objects to conditions. For duplicate objects the last entry wins.</summary>
public sealed class SceneObjectToMonoConditionDictionaryVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<
        SceneObjectToMonoConditionDictionaryCVK,
        SceneObjectToMonoConditionDictionary
    > _dictionary = new();

    [Serialized]
    private List<InitialData> _initialData = [];

    /// <summary>
    /// Builds a new map for each call, so changes made to one installed earlier do not carry over.
    /// The value is set before the variable is installed.
    /// </summary>
    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        var map = new SceneObjectToMonoConditionDictionary();
        // Each entry needs an object, since a dictionary does not take a null key.
        foreach (var entry in _initialData)
            map[entry.SceneObject] = entry.Condition;
        _dictionary.SetInitialValue(map);
        _dictionary.InstallVariableTo(blackboard);
    }

    public record struct InitialData
    {
        [Serialized]
        public SceneObject SceneObject;

        [Serialized]
        public MonoCondition Condition;
    }
}
