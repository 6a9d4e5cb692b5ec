namespace Vantor;

/// <summary>Writes initial variables and values into a blackboard asset.</summary>
public abstract class SOVariableBlackboardOverrider : DataAsset
{
    public abstract void ApplyOverrides(BaseScriptableVariableBlackboard blackboard);
}
