namespace Vantor;

/// <summary>Ticks the actor's float operations while it runs.</summary>
public sealed class FloatVariableOperatorRunningState : MonoStateComponent
{
    [Serialized]
    private FloatVariableOperatorComponentCVK _operatorCVK;

    /// <summary>Removes the operations on exit instead of pausing them.</summary>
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
