/*
 * Waits for a raise of a channel without arguments. Source supplies the channel, and the inherited
 * OnRaised is registered on it and unregistered again.
 */
namespace Vantor.Flowix;

/// <summary>True once the channel has been raised.</summary>
public sealed class EventSignalCondition : EventCondition<EventSignalContainer>
{
    [Serialized]
    private GraphParameter<EventSignalContainer> _eventSignal = new();

    public override string Title => Source is null ? "Raise Event Signal" : $"Raise {_eventSignal}";

    /// <summary>
    /// Read from the parameter each time, so a changed channel shows at the next read.
    /// </summary>
    protected override EventSignalContainer? Source => _eventSignal.Value;

    protected override void Subscribe(EventSignalContainer source) => source.Register(OnRaised);

    protected override void Unsubscribe(EventSignalContainer source) => source.Unregister(OnRaised);
}
