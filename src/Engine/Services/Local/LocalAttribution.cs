/*
 * Records the start and the tracked events in the event file.
 */
namespace Engine;

internal sealed class LocalAttribution : IAttribution
{
    private const int VisibleTokenLength = 2;

    public bool IsStarted { get; private set; }

    public void Start(AttributionSettings settings)
    {
        IsStarted = true;
        EventFile.Write("attribution", "start", [("environment", settings.Environment)]);
    }

    /// <summary>
    /// The token "abc123" is logged as "ab..."; Math.Min keeps a shorter or empty one from
    /// throwing.
    /// </summary>
    public void Track(string eventToken) =>
        EventFile.Write(
            "attribution",
            "event",
            [("token", eventToken[..Math.Min(VisibleTokenLength, eventToken.Length)] + "...")]
        );
}
