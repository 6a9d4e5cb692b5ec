namespace Game;

/// <summary>Starts the backend service; the step finishes whether or not that succeeds.</summary>
public sealed class InitializeSkybase : InitializeProcess
{
    public event Action<bool>? OnInitializationFinalized;

    public bool InitializeSucceed { get; private set; }

    /// <summary>Logs an error unless the service is available.</summary>
    internal static bool CheckAvailable(ServiceStatus status)
    {
        if (status != ServiceStatus.Available)
            Log.Error($"Skybase: Could not resolve all Skybase dependencies: {status}");
        return status == ServiceStatus.Available;
    }

    protected override void OnProcess() => Services.Backend.Initialize(OnChecked);

    private void OnChecked(ServiceStatus status)
    {
        InitializeSucceed = CheckAvailable(status);
        if (InitializeSucceed)
            Log.Info("Skybase dependency successful");
        Log.Info("Skybase initialized");
        OnInitializationFinalized?.Invoke(InitializeSucceed);
        TryNotifyFinished();
    }
}
