namespace Game;

/// <summary>Logs the tracking response and starts the game analytics.</summary>
public sealed class MetriconATTListener : Component, ITrackingListener
{
    public void OnTrackingResponse(TrackingResponse response)
    {
        Log.Info(ITrackingListener.Describe(response));
        Services.Analytics.Initialize();
    }
}
