namespace Vantor;

/// <summary>Ties a transition to the states it leads from and to.</summary>
public class ActorStateBinding
{
    /// <summary>None stands for any state.</summary>
    [Serialized]
    public IActorState? FromState;

    [Serialized]
    public IActorState? ToState;

    [Serialized]
    public bool DisallowReenter;

    [Serialized]
    public bool SupersedeDirectEvaluation;

    [Serialized]
    public TransitionInfo Transition;

    /// <summary>Goes on to another state when one has finished.</summary>
    public static ActorStateBinding OnFinish(IActorState fromState, IActorState toState) =>
        new()
        {
            FromState = fromState,
            ToState = toState,
            DisallowReenter = true,
            Transition = new() { TransitionOnFinish = true, NextStateOnFinish = toState },
        };
}
