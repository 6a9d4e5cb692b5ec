namespace Vantor;

/// <summary>Lets the actor's float operations work while it runs.</summary>
public sealed class FloatVariableOperatorRunningState : MonoStateComponent
{
    [Serialized]
    private FloatVariableOperatorComponentCVK _operatorCVK;

    /// <summary>Ends the operations on exit; otherwise they only pause.</summary>
    [Serialized]
    private bool _alsoClear;

    private IVariable<FloatVariableOperatorComponent>? _operator;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _operator = _operatorCVK.Get(VariableBlackboard);
        _operator?.Value.InitializeIfNot();
        _operator?.Value.StartIfNot();
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _operator?.Value.StopIfNot();
        if (_alsoClear)
            _operator?.Value.ClearAllEffects();
    }
}
