/*
 * Brings the listed variables into the state's own blackboard on entry, each under the key it has
 * in the source, then finishes at once.
 */
namespace Vantor;

/// <summary>Imports variables from another blackboard, so that both share the same instances.</summary>
public sealed class OnEnterImportVariablesState : MonoStateComponent
{
    [Serialized]
    private List<CustomVariableKey> _importedVariableKeys = [];

    [Serialized]
    private ImportType _importType;

    [Serialized]
    private RelationStackDefinition? _relationStack;

    [Serialized]
    private BlackboardKey? _importedBlackboardKey;

    [Serialized]
    private ActorCVK? _actorCVK;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var source = BlackboardSharing.Find(
            (OtherBlackboard)_importType,
            _importedBlackboardKey,
            _relationStack,
            _actorCVK,
            VariableBlackboard,
            this
        );
        // A source that was not found is null here; Share then returns without doing anything, so
        // the state still finishes.
        foreach (var key in _importedVariableKeys)
            BlackboardSharing.Share(source, key, VariableBlackboard, key);
        FinishIfNot();
    }

    /// <summary>
    /// Cast to OtherBlackboard by value, so the members must keep its order.
    /// </summary>
    public enum ImportType
    {
        FromGlobal,
        FromRelation,
        FromActorCVK,
    }
}
