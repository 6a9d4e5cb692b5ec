/*
 * Cycles between two states, beginning with the evaluate state. Each transition polls IsFinished
 * of the state it leaves, so the cycle goes on for as long as both states keep finishing; nothing
 * here finishes the machine itself.
 */
namespace Vantor;

/// <summary>Alternates between the evaluate and execute states as each finishes.</summary>
public sealed class Main_SwitchableSceneFSM : MoldedStateMachineComponent
{
    [Serialized]
    private StateField _evaluateState = new();

    [Serialized]
    private StateField _executeState = new();

    protected override StateField InitialState => _evaluateState;

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_evaluateState, _executeState, EvaluateToExecuteCondition);
        AddCallbackTransition(_executeState, _evaluateState, ExecuteToEvaluateCondition);
    }

    private bool EvaluateToExecuteCondition() => _evaluateState.State.IsFinished;

    private bool ExecuteToEvaluateCondition() => _executeState.State.IsFinished;
}
