namespace Vantor;

/// <summary>A way along relations with its start, for all fields of a scene that need the same one.</summary>
public sealed class RelationStackDefinition : Component
{
    [Serialized]
    private RelationObject? _relationObject;

    [Serialized]
    private RelationKey[] _relationStack = [];

    public IRelationObject? GetRelation() => GetRelation(_relationObject);

    /// <summary>The same way from another start.</summary>
    public IRelationObject? GetRelation(IRelationObject? overrideRelation) =>
        RelationPath.Walk(overrideRelation, _relationStack);

    public IVariableBlackboard? GetBlackboard() => GetBlackboard(_relationObject);

    public IVariableBlackboard? GetBlackboard(IRelationObject? overrideRelation) =>
        RelationPath.Blackboard(overrideRelation, _relationStack);
}
