namespace Vantor;

/// <summary>Sets a bool variable, then finishes.</summary>
public sealed class OnEnterSetBoolState : MonoStateComponent
{
    [Serialized]
    private VarField<boolCVK, bool> _bool = new();

    [Serialized]
    private bool _value;

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        _bool.Get(VariableBlackboard);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _bool.Value = _value;
        FinishIfNot();
    }
}

/// <summary>Sets a float variable in the main's own blackboard, then finishes.</summary>
public sealed class OnEnterSetFloatState : MonoStateComponent
{
    [Serialized]
    private VarField<floatCVK, float> _floatValue = new();

    [Serialized]
    private float _value;

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        _floatValue.Get(_variableBlackboard);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _floatValue.Value = _value;
        FinishIfNot();
    }
}
