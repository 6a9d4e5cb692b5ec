namespace Vantor;

/// <summary>Binds a transition to its source and target states.</summary>
public class ActorStateBinding
{
    /// <summary>Null means any state.</summary>
    [Serialized]
    public IActorState? FromState;

    [Serialized]
    public IActorState? ToState;

    /// <summary>Skips the transition when the target is already the current state.</summary>
    [Serialized]
    public bool DisallowReenter;

    /// <summary>Gives an any-state transition priority over the current state's own transitions.</summary>
    [Serialized]
    public bool SupersedeDirectEvaluation;

    [Serialized]
    public TransitionInfo Transition;

    /// <summary>Creates a binding that transitions when the source state finishes.</summary>
    public static ActorStateBinding OnFinish(IActorState fromState, IActorState toState) =>
        new()
        {
            FromState = fromState,
            ToState = toState,
            DisallowReenter = true,
            Transition = new() { TransitionOnFinish = true, NextStateOnFinish = toState },
        };
}
