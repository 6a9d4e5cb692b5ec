namespace Game;

/// <summary>Logs the tracking answer and starts the game analytics, whatever it was.</summary>
public sealed class MetriconATTListener : Component, ITrackingListener
{
    public void OnTrackingResponse(TrackingResponse response)
    {
        Log.Info(ITrackingListener.Describe(response));
        Services.Analytics.Initialize();
    }
}
