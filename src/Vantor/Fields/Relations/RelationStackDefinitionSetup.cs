namespace Vantor;

/// <summary>A way along relations with its start, inside a component.</summary>
public record struct RelationStackDefinitionSetup
{
    [Serialized]
    private RelationObject? _relationObject;

    [Serialized]
    private RelationKey[]? _relationStack;

    public readonly IRelationObject? GetRelation() => GetRelation(_relationObject);

    public readonly IRelationObject? GetRelation(IRelationObject? overrideRelation) =>
        RelationPath.Walk(overrideRelation, _relationStack);

    public readonly IVariableBlackboard? GetBlackboard() => GetBlackboard(_relationObject);

    public readonly IVariableBlackboard? GetBlackboard(IRelationObject? overrideRelation) =>
        RelationPath.Blackboard(overrideRelation, _relationStack);
}

/// <summary>A way along relations whose start comes with each use, so that assets can hold it.</summary>
public record struct ExactRelationStackDefinitionSetup
{
    [Serialized]
    private RelationKey[]? _relationStack;

    public readonly IRelationObject? GetRelation(IRelationObject? relationObject) =>
        RelationPath.Walk(relationObject, _relationStack);

    public readonly IVariableBlackboard? GetBlackboard(IRelationObject? overrideRelation) =>
        RelationPath.Blackboard(overrideRelation, _relationStack);
}
