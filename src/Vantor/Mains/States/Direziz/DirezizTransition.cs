/*
 * Settles the pooling side of a transition written in code: it is its own RealReference and
 * reports that it is not pooled. Subclasses supply the target state, the start and stop of
 * evaluation, and the transition's effect.
 */
namespace Vantor;

/// <summary>Base class of transitions implemented in code.</summary>
public abstract class DirezizTransition : IActorStateTransition
{
    public abstract IActorState ToState { get; }

    public abstract bool SupersedeDirectEvaluation { get; }

    public IActorStateTransition RealReference => this;

    public bool IsPooled => false;

    public abstract void OnTransition(IMainBehaviour actor, IActorState? fromState, IActorState toState);

    public abstract void CheckoutStartEvaluate(
        IMainBehaviour actor,
        IActorState? fromStateInstance,
        IActorState toState,
        bool disallowReenter,
        bool supersedeDirectEvaluation
    );

    public abstract void CheckoutStopEvaluate();
}
