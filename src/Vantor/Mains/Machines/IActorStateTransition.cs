namespace Vantor;

/// <summary>A transition between two states of a state machine.</summary>
public interface IActorStateTransition
{
    /// <summary>Called when the transition is taken.</summary>
    void OnTransition(IMainBehaviour actor, IActorState? fromState, IActorState toState);

    IActorState ToState { get; }

    /// <summary>Whether an any-state transition takes priority over the current state's own transitions.</summary>
    bool SupersedeDirectEvaluation { get; }

    /// <summary>
    /// The identity to compare transitions by: the original asset for a clone, otherwise the transition itself.
    /// </summary>
    IActorStateTransition RealReference { get; }

    /// <summary>Whether state machines use pooled clones of it.</summary>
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
