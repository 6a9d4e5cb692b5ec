/*
 * Sends analytics to the event file through the base class.
 */
namespace Engine;

internal sealed class LocalAnalytics(string service) : LocalEventService(service), IAnalytics
{
    /// <summary>
    /// SetDimension(2, "vip") is logged as "dimension number=2 value=vip".
    /// </summary>
    public void SetDimension(int number, string value) => Send("dimension", ("number", number), ("value", value));

    /// <summary>There is no cross-app tracking on a desktop.</summary>
    public void RequestTracking(Action<TrackingResponse> onResponse) =>
        Services.Respond(0, () => onResponse(TrackingResponse.Denied));
}
