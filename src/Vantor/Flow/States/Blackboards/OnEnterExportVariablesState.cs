/*
 * Hands variables from the state's own blackboard to a target on entry, then finishes in the same
 * call. The target is chosen by the export type, and each variable keeps its key. If no target is
 * found, the error is logged, nothing is exported and the state still finishes.
 */
namespace Vantor;

/// <summary>Exports variables to another blackboard, so that both share the same instances.</summary>
public sealed class OnEnterExportVariablesState : MonoStateComponent
{
    /// <summary>Exports all of the blackboard's own variables instead of the listed keys.</summary>
    [Serialized]
    private bool _allVariables;

    /// <summary>
    /// Ignored when all variables are exported.
    /// </summary>
    [Serialized]
    private List<CustomVariableKey> _exposedVariableKeys = [];

    [Serialized]
    private ExportType _exportType;

    [Serialized]
    private RelationStackDefinition? _relationStack;

    [Serialized]
    private BlackboardKey? _targetBlackboardKey;

    [Serialized]
    private ActorCVK? _actorCVK;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var target = BlackboardSharing.Find(
            (OtherBlackboard)_exportType,
            _targetBlackboardKey,
            _relationStack,
            _actorCVK,
            VariableBlackboard,
            this
        );
        if (target is not null)
            Export(target);
        FinishIfNot();
    }

    private void Export(IVariableBlackboard target)
    {
        if (!_allVariables)
        {
            foreach (var key in _exposedVariableKeys)
                BlackboardSharing.Share(VariableBlackboard, key, target, key);
        }
        else if (VariableBlackboard is ICustomVariableBlackboard own)
        {
            // The copy allows the target to be the source itself, as when the actor variable names
            // the owner; changing a dictionary while enumerating it can throw.
            foreach (var (key, variable) in own.Dictionary.ToArray())
                target.ReplaceOrCreateAdd(key, variable);
        }
        else
        {
            Log.Info("All Variables option only supported if source blackboard is a ICustomVariableBlackboard.", this);
        }
    }

    /// <summary>
    /// Cast to OtherBlackboard, so the order must match: ToActorCVK is 2, as is ActorVariable.
    /// </summary>
    public enum ExportType
    {
        ToGlobal,
        ToRelation,
        ToActorCVK,
    }
}
