namespace Vantor;

/// <summary>A relation path and its start, embedded in a component.</summary>
public record struct RelationStackDefinitionSetup
{
    /// <summary>Start of the path.</summary>
    [Serialized]
    private RelationObject? _relationObject;

    /// <summary>Relation keys to follow, in order.</summary>
    [Serialized]
    private RelationKey[]? _relationStack;

    public readonly IRelationObject? GetRelation() => GetRelation(_relationObject);

    public readonly IRelationObject? GetRelation(IRelationObject? overrideRelation) =>
        RelationPath.Walk(overrideRelation, _relationStack);

    public readonly IVariableBlackboard? GetBlackboard() => GetBlackboard(_relationObject);

    public readonly IVariableBlackboard? GetBlackboard(IRelationObject? overrideRelation) =>
        RelationPath.Blackboard(overrideRelation, _relationStack);
}

/// <summary>A relation path whose start is passed to each call, so that assets can hold it.</summary>
public record struct ExactRelationStackDefinitionSetup
{
    /// <summary>Relation keys to follow, in order.</summary>
    [Serialized]
    private RelationKey[]? _relationStack;

    public readonly IRelationObject? GetRelation(IRelationObject? relationObject) =>
        RelationPath.Walk(relationObject, _relationStack);

    public readonly IVariableBlackboard? GetBlackboard(IRelationObject? overrideRelation) =>
        RelationPath.Blackboard(overrideRelation, _relationStack);
}
