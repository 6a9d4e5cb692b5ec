/*
 * Conditions that wait for one of two end events of a delegation. The delegation comes from
 * Source, and each subclass attaches the inherited OnRaised to either onComplete or onCanceled.
 */
namespace Vantor.Flowix;

/// <summary>True once a delegation has ended in a certain way.</summary>
public abstract class DelegationCondition : EventCondition<EventDelegation>
{
    [Serialized]
    protected GraphParameter<EventDelegationContainer> _eventDelegation = new();

    /// <summary>
    /// Looked up on each read, so it follows the parameter when that gets another container; null
    /// without one.
    /// </summary>
    protected override EventDelegation? Source => _eventDelegation.Value?.EventDelegation;
}

public sealed class EventDelegationCompleteCondition : DelegationCondition
{
    public override string Title => Source is null ? "Complete Event Delegation" : $"Complete {_eventDelegation}";

    protected override void Subscribe(EventDelegation source) => source.onComplete += OnRaised;

    /// <summary>
    /// Must name the same event and handler as Subscribe, because -= without a match does nothing.
    /// </summary>
    protected override void Unsubscribe(EventDelegation source) => source.onComplete -= OnRaised;
}

public sealed class EventDelegationCancelledCondition : DelegationCondition
{
    public override string Title => $"Cancelled {_eventDelegation.Value?.Name ?? "Event Delegation"}";

    protected override void Subscribe(EventDelegation source) => source.onCanceled += OnRaised;

    protected override void Unsubscribe(EventDelegation source) => source.onCanceled -= OnRaised;
}
