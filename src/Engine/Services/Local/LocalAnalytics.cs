namespace Engine;

internal sealed class LocalAnalytics(string service) : LocalEventService(service), IAnalytics
{
    public void SetDimension(int number, string value) => Send("dimension", ("number", number), ("value", value));

    /// <summary>Nobody is followed from a desktop.</summary>
    public void RequestTracking(Action<TrackingResponse> answered) =>
        Services.Respond(0, () => answered(TrackingResponse.Denied));
}
