namespace Vantor;

/// <summary>Either a transition asset or a rule to transition when the state finishes.</summary>
public record struct TransitionInfo
{
    [Serialized]
    public ActorStateTransition? Transition;

    [Serialized]
    public bool TransitionOnFinish;

    /// <summary>The state to enter when the source state finishes.</summary>
    [Serialized]
    public IActorState? NextStateOnFinish;
}
