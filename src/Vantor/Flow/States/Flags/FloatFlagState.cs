namespace Vantor;

/// <summary>Sets a flag to <c>value &lt;= target</c> on enter and on every change.</summary>
public sealed class FloatFlagState : MonoStateComponent
{
    [Serialized]
    private VariableField<floatCVK, float> _value = new();

    [Serialized]
    private VariableField<floatCVK, float> _targetValue = new();

    [Serialized]
    private VariableField<boolCVK, bool> _flag = new();

    private readonly VariableSubscriptions<float> _changes;

    public FloatFlagState() => _changes = new(_ => Compare());

    protected override void OnGetVariablesFromActor()
    {
        base.OnGetVariablesFromActor();
        _value.Get(VariableBlackboard);
        _targetValue.Get(VariableBlackboard);
        _flag.Get(VariableBlackboard);
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _changes.Subscribe(_value.Variable);
        _changes.Subscribe(_targetValue.Variable);
        // Last, because the flag may make the owner exit this state.
        Compare();
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _changes.UnsubscribeAll();
    }

    private void Compare() => _flag.Value = _value.Value <= _targetValue.Value;
}
