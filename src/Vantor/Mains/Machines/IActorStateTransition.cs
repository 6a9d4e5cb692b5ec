namespace Vantor;

/// <summary>Leads a state machine from one state to another.</summary>
public interface IActorStateTransition
{
    /// <summary>The transition is being taken.</summary>
    void OnTransition(IMainBehaviour actor, IActorState? fromState, IActorState toState);

    IActorState ToState { get; }

    /// <summary>From any state, it wins over the current state's own transitions.</summary>
    bool SupersedeDirectEvaluation { get; }

    /// <summary>What stands for the transition in comparisons: for a copy, its asset.</summary>
    IActorStateTransition RealReference { get; }

    /// <summary>Machines use pooled copies of it.</summary>
    bool IsPooled { get; }

    void CheckoutStartEvaluate(
        IMainBehaviour actor,
        IActorState? fromStateInstance,
        IActorState toState,
        bool disallowReenter,
        bool supersedeDirectEvaluation
    );

    void CheckoutStopEvaluate();
}
