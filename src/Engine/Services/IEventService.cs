namespace Engine;

/// <summary>A service that is told of events by name.</summary>
public interface IEventService
{
    bool IsInitialized { get; }

    void Initialize(Action<ServiceStatus>? done = null);

    void Send(string name, params ReadOnlySpan<(string Name, object? Value)> values);
}

/// <summary>How starting a service has ended.</summary>
public enum ServiceStatus
{
    Available,
    Missing,
    NeedsUpdate,
    Disabled,
}
