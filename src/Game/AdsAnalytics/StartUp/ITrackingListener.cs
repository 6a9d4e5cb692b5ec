/*
 * Funnels four callbacks without parameters into OnTrackingResponse, so that an implementer has to
 * write only that one method.
 */
namespace Game;

/// <summary>Receives the player's response to the iOS tracking request.</summary>
public interface ITrackingListener
{
    void OnTrackingResponse(TrackingResponse response);

    /// <summary>
    /// As default interface methods, this and the next three are called through the interface type,
    /// not through a class that merely inherits them.
    /// </summary>
    void MetriconATTListenerNotDetermined() => OnTrackingResponse(TrackingResponse.NotDetermined);

    void MetriconATTListenerRestricted() => OnTrackingResponse(TrackingResponse.Restricted);

    void MetriconATTListenerDenied() => OnTrackingResponse(TrackingResponse.Denied);

    void MetriconATTListenerAuthorized() => OnTrackingResponse(TrackingResponse.Authorized);

    /// <summary>
    /// Only NotDetermined needs wording of its own; the others read well as enum names, such as
    /// "Denied".
    /// </summary>
    protected static string Describe(TrackingResponse response) =>
        response == TrackingResponse.NotDetermined ? "Not determined" : response.ToString();
}
