namespace Vantor;

/// <summary>Writes initial variables and values into a blackboard, each time it is applied.</summary>
public abstract class VariableBlackboardOverrider : Component
{
    public abstract void ApplyOverrides(BaseVariableBlackboard blackboard);

    /// <summary>For overriders that can write into a blackboard of any kind.</summary>
    public virtual void ApplyOverrides(IVariableBlackboard? blackboard) { }

    public void TryApplyAllTypes(IVariableBlackboard? blackboard)
    {
        if (blackboard is BaseVariableBlackboard sceneBlackboard)
            ApplyOverrides(sceneBlackboard);
        ApplyOverrides(blackboard);
    }

    /// <summary>Those on the component's object, in order; none without an object.</summary>
    public static VariableBlackboardOverrider[] AllOn(Component? place) =>
        Alive(place) ? place.GetComponents<VariableBlackboardOverrider>() : [];
}
