/*
 * Imitates a service that starts after a short delay and logs its events under the service's name.
 * Send doesn't look at IsInitialized, so events sent earlier take the same path.
 */
namespace Engine;

/// <summary>A stand-in that writes a service's events to the event file.</summary>
internal class LocalEventService(string service, bool isInitialized = false) : IEventService
{
    private const float StartTime = 0.1f;

    public event Action? Initialized;

    public bool IsInitialized { get; private set; } = isInitialized;

    public void Initialize(Action<ServiceStatus>? done = null) =>
        Services.Respond(
            StartTime,
            () =>
            {
                // Set first, so both callbacks see an initialized service; Initialized handlers
                // run before done.
                IsInitialized = true;
                Initialized?.Invoke();
                done?.Invoke(ServiceStatus.Available);
            }
        );

    public void Send(string name, params ReadOnlySpan<(string Name, object? Value)> values) =>
        EventFile.Write(service, name, values);
}
