namespace Vantor;

/// <summary>An actor that begins and stops when its transition assets say so.</summary>
public class AutoFSMActor : FSMActor
{
    [Serialized]
    private ActorStateTransition _inactiveToBeginningTransition;

    [Serialized]
    private ActorStateTransition _activeToStoppingTransition;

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
