/*
 * Replaces the callback transitions of FSMActor with bindings built from two serialized
 * transitions, which join the list that initializes the root machine.
 */
namespace Vantor;

/// <summary>An actor whose begin and stop are triggered by transition assets.</summary>
public class AutoFSMActor : FSMActor
{
    [Serialized]
    private ActorStateTransition _inactiveToBeginningTransition;

    [Serialized]
    private ActorStateTransition _activeToStoppingTransition;

    /// <summary>
    /// The base method is not called, so no transition that consults OnEvaluateBegin or
    /// OnEvaluateStop is added.
    /// </summary>
    protected override void OnPrepareRootStateMachineBindings(List<ActorStateBinding> bindings)
    {
        bindings.Add(Bind(_inactiveState, _beginningState, _inactiveToBeginningTransition));
        bindings.Add(Bind(_activeState, _stoppingState, _activeToStoppingTransition));
    }

    private static ActorStateBinding Bind(StateField from, StateField to, ActorStateTransition transition) =>
        new()
        {
            FromState = from.State,
            ToState = to.State,
            DisallowReenter = true,
            Transition = new() { Transition = transition },
        };
}
