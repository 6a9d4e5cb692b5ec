namespace Vantor;

/// <summary>A relation path and its start, as a component that several fields can share.</summary>
public sealed class RelationStackDefinition : Component
{
    /// <summary>Start of the path.</summary>
    [Serialized]
    private RelationObject? _relationObject;

    /// <summary>Relation keys to follow, in order.</summary>
    [Serialized]
    private RelationKey[] _relationStack = [];

    public IRelationObject? GetRelation() => GetRelation(_relationObject);

    /// <summary>Follows the same path from another start.</summary>
    public IRelationObject? GetRelation(IRelationObject? overrideRelation) =>
        RelationPath.Walk(overrideRelation, _relationStack);

    public IVariableBlackboard? GetBlackboard() => GetBlackboard(_relationObject);

    public IVariableBlackboard? GetBlackboard(IRelationObject? overrideRelation) =>
        RelationPath.Blackboard(overrideRelation, _relationStack);
}
