namespace Vantor;

/// <summary>Applies an overrider to its own blackboard or a relative's, then finishes.</summary>
public sealed class ActorVBOApplierState : MonoStateComponent
{
    /// <summary>Applies to the relation's blackboard instead of the state's own.</summary>
    [Serialized]
    private bool _toRelation;

    [Serialized]
    private RelationStackDefinition? _relation;

    /// <summary>The overrider to apply.</summary>
    [Serialized]
    private VariableBlackboardOverrider _vbo;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _vbo.TryApplyAllTypes(_toRelation ? _relation!.GetBlackboard() : VariableBlackboard);
        FinishIfNot();
    }
}
