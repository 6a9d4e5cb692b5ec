namespace Vantor;

public sealed class OnEnterSetBoolVariableFieldState : MonoStateComponent
{
    [Serialized]
    private VarField<boolCVK, bool> boolVariable = new();

    [Serialized]
    private bool value;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        if (boolVariable.Get(VariableBlackboard) is { } variable)
            variable.Value = value;
        else
            Log.Error($"{this} has no variable to set", this);
        FinishIfNot();
    }
}
