namespace Vantor;

/// <summary>Writes initial variables and values into a blackboard each time it is applied.</summary>
public abstract class VariableBlackboardOverrider : Component
{
    public abstract void ApplyOverrides(BaseVariableBlackboard blackboard);

    /// <summary>Override this to support any type of blackboard.</summary>
    public virtual void ApplyOverrides(IVariableBlackboard? blackboard) { }

    public void TryApplyAllTypes(IVariableBlackboard? blackboard)
    {
        if (blackboard is BaseVariableBlackboard sceneBlackboard)
            ApplyOverrides(sceneBlackboard);
        ApplyOverrides(blackboard);
    }

    /// <summary>
    /// Returns the overriders on the component's object in order, or an empty array if it is missing.
    /// </summary>
    public static VariableBlackboardOverrider[] AllOn(Component? component) =>
        Alive(component) ? component.GetComponents<VariableBlackboardOverrider>() : [];
}
