namespace Vantor;

/// <summary>Writes initial variables and values into an asset blackboard.</summary>
public abstract class SOVariableBlackboardOverrider : DataAsset
{
    public abstract void ApplyOverrides(BaseScriptableVariableBlackboard blackboard);
}
