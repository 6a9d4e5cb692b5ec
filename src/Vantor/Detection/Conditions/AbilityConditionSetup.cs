namespace Vantor;

/// <summary>Names the template of the condition that belongs to an ability.</summary>
public sealed class AbilityConditionSetup : Component
{
    [Serialized]
    private SceneObject? _conditionPrefab;

    public SceneObject? ConditionPrefab => _conditionPrefab;
}
