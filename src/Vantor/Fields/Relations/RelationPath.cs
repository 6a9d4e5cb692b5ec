namespace Vantor;

/// <summary>Follows relation keys from object to object. Returns null if the start or a relative is missing.</summary>
internal static class RelationPath
{
    public static IRelationObject? Walk(IRelationObject? start, RelationKey[]? keys) =>
        Alive(start) ? start.GetLinkedRelation(keys ?? []) : null;

    /// <summary>Returns the blackboard of the actor at the end of the path.</summary>
    public static IVariableBlackboard? Blackboard(IRelationObject? start, RelationKey[]? keys) =>
        Walk(start, keys)?.OwnerActor.Blackboard();
}
