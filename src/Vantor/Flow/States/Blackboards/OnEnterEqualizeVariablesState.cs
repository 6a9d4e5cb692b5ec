/*
 * Runs the setups in list order on entry, then finishes at once. Each setup looks up a source
 * blackboard and passes the variable found there under FromKey to the state's own blackboard under
 * ToKey. A source that cannot be found is logged and its setup skipped, while the rest still run.
 */
namespace Vantor;

/// <summary>Shares variables from other blackboards into its own, each under a configurable key.</summary>
public sealed class OnEnterEqualizeVariablesState : MonoStateComponent
{
    [Serialized]
    private List<EqualizeVariablesSetup> _setups = [];

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        foreach (var setup in _setups)
            setup.Equalize(VariableBlackboard);
        FinishIfNot();
    }
}

/// <summary>A variable in another blackboard and the local key to share it under.</summary>
public record struct EqualizeVariablesSetup
{
    [Serialized]
    public ImportType Type;

    [Serialized]
    public CustomVariableKey? FromKey;

    [Serialized]
    public CustomVariableKey? ToKey;

    [Serialized]
    private RelationStackDefinition? _relationStack;

    [Serialized]
    private BlackboardKey? _importedBlackboardKey;

    [Serialized]
    private ActorCVK? _actorCVK;

    public readonly void Equalize(IVariableBlackboard? selfBlackboard)
    {
        var source = BlackboardSharing.Find(
            (OtherBlackboard)Type,
            _importedBlackboardKey,
            _relationStack,
            _actorCVK,
            selfBlackboard,
            this
        );
        BlackboardSharing.Share(source, FromKey, selfBlackboard, ToKey);
    }

    /// <summary>
    /// Cast to OtherBlackboard by value: FromRelation is 1, as is Relation. Adding or moving a
    /// member here requires the same change there.
    /// </summary>
    public enum ImportType
    {
        FromGlobal,
        FromRelation,
        FromActorCVKInSelf,
    }
}
