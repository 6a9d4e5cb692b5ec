namespace Vantor;

/// <summary>A transition defined in code. Instances with the same states, flags and callbacks are equal.</summary>
public sealed record CallbackTransitionInfo : IActorStateTransition
{
    public bool WaitForFinish { get; init; }

    /// <summary>The condition; null counts as false.</summary>
    public Func<bool>? Callback { get; init; }

    public Action<IMainBehaviour, IActorState?, IActorState>? TransitionCallback { get; init; }

    /// <summary>Null means any state.</summary>
    public IActorState? FromState { get; init; }

    public required IActorState ToState { get; init; }

    public bool DisallowReenter { get; init; }

    public bool SupersedeDirectEvaluation { get; init; }

    IActorStateTransition IActorStateTransition.RealReference => this;

    bool IActorStateTransition.IsPooled => false;

    public void OnTransition(IMainBehaviour actor, IActorState? fromState, IActorState toState) =>
        TransitionCallback?.Invoke(actor, fromState, toState);

    void IActorStateTransition.CheckoutStartEvaluate(
        IMainBehaviour actor,
        IActorState? fromStateInstance,
        IActorState toState,
        bool disallowReenter,
        bool supersedeDirectEvaluation
    ) { }

    void IActorStateTransition.CheckoutStopEvaluate() { }
}
