namespace Vantor;

/// <summary>Finds the blackboards of actors and mains. Returns null if any link is missing.</summary>
public static class BlackboardOwners
{
    /// <summary>Returns the blackboard owned by the component or by another component on its object.</summary>
    public static IVariableBlackboard? Blackboard(this IComponentInterface? owner) =>
        owner.ComponentInterfaceAs<IVariableBlackboardOwner>()?.VariableBlackboard;

    /// <summary>Returns the main's own blackboard, or the one on its object if it owns none.</summary>
    public static IVariableBlackboard? MainBlackboard(this IMainBehaviour? main) =>
        !Alive(main) ? null
        : main.OwnsBlackboard ? main.Blackboard()
        : main.GetComponent<IVariableBlackboard>();
}
