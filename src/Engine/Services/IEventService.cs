namespace Engine;

/// <summary>A service that receives named events.</summary>
public interface IEventService
{
    event Action? Initialized;

    bool IsInitialized { get; }

    void Initialize(Action<ServiceStatus>? done = null);

    void Send(string name, params ReadOnlySpan<(string Name, object? Value)> values);
}

/// <summary>The result of initializing a service.</summary>
public enum ServiceStatus
{
    Available,
    Missing,
    NeedsUpdate,
    Disabled,
}
