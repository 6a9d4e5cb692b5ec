namespace Engine;

/// <summary>Records player behavior, segmented by player groups.</summary>
public interface IAnalytics : IEventService
{
    /// <summary>Sets one of the player's three custom dimensions, numbered 1 to 3.</summary>
    void SetDimension(int number, string value);

    /// <summary>Asks the player for permission to track across apps.</summary>
    void RequestTracking(Action<TrackingResponse> onResponse);
}

public enum TrackingResponse
{
    NotDetermined,
    Restricted,
    Denied,
    Authorized,
}
