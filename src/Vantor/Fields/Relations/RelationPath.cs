namespace Vantor;

/// <summary>Follows relation keys from object to object. A missing start or relative gives none.</summary>
internal static class RelationPath
{
    public static IRelationObject? Walk(IRelationObject? start, RelationKey[]? keys) =>
        Alive(start) ? start.GetLinkedRelation(keys ?? []) : null;

    /// <summary>The blackboard of the actor that the path's end belongs to.</summary>
    public static IVariableBlackboard? Blackboard(IRelationObject? start, RelationKey[]? keys) =>
        Walk(start, keys)?.OwnerActor.Blackboard();
}
