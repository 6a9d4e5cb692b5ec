namespace Engine;

/// <summary>Counts what players do, by groups of players.</summary>
public interface IAnalytics : IEventService
{
    /// <summary>Puts the player into a group, by one of three traits: 1 to 3.</summary>
    void SetDimension(int number, string value);

    /// <summary>Asks the player whether he may be followed from app to app.</summary>
    void RequestTracking(Action<TrackingResponse> answered);
}

public enum TrackingResponse
{
    NotDetermined,
    Restricted,
    Denied,
    Authorized,
}
