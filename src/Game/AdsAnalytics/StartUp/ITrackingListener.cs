namespace Game;

/// <summary>Receives the player's answer to the tracking request of an iPhone.</summary>
public interface ITrackingListener
{
    void OnTrackingResponse(TrackingResponse response);

    protected static string Describe(TrackingResponse response) =>
        response == TrackingResponse.NotDetermined ? "Not determined" : response.ToString();
}
