namespace Vantor;

/// <summary>The parameters of a custom event, by name.</summary>
public record struct CustomEventArgs(Dictionary<string, string> Parameters);

/// <summary>
/// Subscribes to every custom event declared in the resources and forwards each raise to the subclass.
/// </summary>
public abstract class CustomAnalyticsEventHandlerState : MonoStateComponent
{
    private const string CustomEvents = "OrdynEventKeys/CustomEvents";

    private List<OrdynEventKey> _customEventKeys = [];
    private Dictionary<OrdynEventKey, EventTracker> _eventTrackers = [];

    protected abstract void OnRaisedEvent(string eventName, CustomEventArgs args);

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _customEventKeys = [.. Resources.LoadAll<OrdynEventKey>(CustomEvents)];
        _eventTrackers = _customEventKeys.ToDictionary(key => key, key => new EventTracker(key));
        foreach (var tracker in _eventTrackers.Values)
        {
            tracker.onRaised += OnRaisedEvent;
            tracker.Register();
        }
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        foreach (var tracker in _eventTrackers.Values)
            tracker.Unregister();
    }

    /// <summary>Subscribes to one global event.</summary>
    public sealed class EventTracker
    {
        private readonly Action<OrdynSenderArgs, CustomEventArgs> _onEvent;

        public EventTracker(OrdynEventKey key) => (Key, _onEvent) = (key, OnEvent);

        public event Action<string, CustomEventArgs>? onRaised;

        public OrdynEventKey Key { get; }

        public void Register() => OrdynEventRegistry<CustomEventArgs>.Register(Key.ID, _onEvent);

        public void Unregister() => OrdynEventRegistry<CustomEventArgs>.Unregister(Key.ID, _onEvent);

        private void OnEvent(OrdynSenderArgs sender, CustomEventArgs args) => onRaised?.Invoke(Key.ID, args);
    }
}
