namespace Vantor;

/// <summary>An asset transition, or the rule to go on when the state has finished.</summary>
public record struct TransitionInfo
{
    [Serialized]
    public ActorStateTransition? Transition;

    [Serialized]
    public bool TransitionOnFinish;

    /// <summary>Where to go when the state has finished.</summary>
    [Serialized]
    public IActorState? NextStateOnFinish;
}
