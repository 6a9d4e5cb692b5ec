namespace Vantor;

/// <summary>Applies an overrider to its own blackboard, or to that of a relative, and finishes.</summary>
public sealed class ActorVBOApplierState : MonoStateComponent
{
    [Serialized]
    private bool _toRelation;

    [Serialized]
    private RelationStackDefinition? _relation;

    [Serialized]
    private VariableBlackboardOverrider _vbo;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _vbo.TryApplyAllTypes(_toRelation ? _relation!.GetBlackboard() : VariableBlackboard);
        FinishIfNot();
    }
}
