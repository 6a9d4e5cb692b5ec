/*
 * Reads a state machine component from the blackboard on enter, runs it with the same main and
 * exits it together with this state.
 */
namespace Vantor;

/// <summary>Enters the state machine stored in one of the main's variables.</summary>
public class LinkedSubStateMachineActorState : ActorState
{
    [Serialized]
    private StateMachineComponentCVK _stateMachineComponent;

    /// <summary>
    /// Kept until the exit, so the machine that was entered is exited even if the variable has
    /// changed since.
    /// </summary>
    private StateMachineComponent? _entered;

    protected override void OnMainEnter()
    {
        base.OnMainEnter();
        _entered = _stateMachineComponent.Get(VariableBlackboard)?.Value;
        if (Alive(_entered))
            _entered.CheckoutEnter(Main);
        else
            Log.Error($"{Main.Name} has no state machine in {_stateMachineComponent.ID}.", Main);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        if (Alive(_entered))
            _entered.CheckoutExit();
        _entered = null;
    }
}
