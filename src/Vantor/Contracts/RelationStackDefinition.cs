/*
 * Pairs a starting relation object with an authored list of relation keys and resolves them, anew
 * on each call, to the relation reached or its owner's blackboard.
 */
namespace Vantor;

/// <summary>Where a walk along relations starts, and which way it takes.</summary>
public sealed class RelationStackDefinition : Component
{
    [Serialized]
    private IRelationObject? _relationObject;

    [Serialized]
    private RelationKey[] _relationStack = [];

    public IRelationObject? GetRelation() => GetRelation(_relationObject);

    /// <summary>
    /// The argument replaces the authored start; null yields null, without falling back to the
    /// authored one.
    /// </summary>
    public IRelationObject? GetRelation(IRelationObject? overrideRelation) =>
        overrideRelation?.GetLinkedRelation(_relationStack);

    public IVariableBlackboard? GetBlackboard() => GetRelation()?.OwnerActor?.VariableBlackboard;

    public IVariableBlackboard? GetBlackboard(IRelationObject? overrideRelation) =>
        GetRelation(overrideRelation)?.OwnerActor?.VariableBlackboard;
}
