namespace Vantor;

/// <summary>
/// Sets flags to true while it runs. On exit it clears the same variables, even if the fields now resolve to others.
/// </summary>
public abstract class FlagsWhileRunningState<TField> : MonoStateComponent
    where TField : BaseVariableField<boolCVK, IVariable<bool>>
{
    [Serialized]
    private List<TField> _booleanFields = [];

    private readonly List<IVariable<bool>> _booleans = [];

    protected abstract IVariable<bool>? Find(TField field);

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _booleans.Clear();
        foreach (var field in _booleanFields)
        {
            // A flag that is set may make the owner exit this state.
            if (!IsRunning)
                return;
            if (Find(field) is not { } flag)
                continue;
            _booleans.Add(flag);
            flag.Value = true;
        }
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        foreach (var flag in _booleans)
            flag.Value = false;
    }
}

public sealed class BooleanFlagState : FlagsWhileRunningState<VariableField<boolCVK, bool>>
{
    protected override IVariable<bool>? Find(VariableField<boolCVK, bool> field) => field.Get(VariableBlackboard);
}

public sealed class RelationBooleanFlagState : FlagsWhileRunningState<RelationVariableField<boolCVK, bool>>
{
    protected override IVariable<bool>? Find(RelationVariableField<boolCVK, bool> field) =>
        field.Get(VariableBlackboard);
}
