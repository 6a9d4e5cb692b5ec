namespace Vantor;

/// <summary>Reaches the blackboards of actors and mains; whatever is missing on the way gives none.</summary>
public static class BlackboardOwners
{
    /// <summary>The blackboard that an object owns itself, or that a component beside it owns.</summary>
    public static IVariableBlackboard? Blackboard(this IComponentInterface? owner) =>
        owner.ComponentInterfaceAs<IVariableBlackboardOwner>()?.VariableBlackboard;

    /// <summary>A main's own blackboard, or the one on its object when it owns none.</summary>
    public static IVariableBlackboard? MainBlackboard(this IMainBehaviour? main) =>
        !Alive(main) ? null
        : main.OwnsBlackboard ? main.Blackboard()
        : main.GetComponent<IVariableBlackboard>();
}
