/*
 * Translates the framework's event calls into two kinds of analytics traffic. Level start,
 * completion and failure become progression events, all under the name "level". The special
 * events, whatever their number of parameters, meet in one Send that joins the name and parameters
 * into a single colon-separated id.
 */
namespace Game;

/// <summary>Routes the framework's analytics events to the game analytics.</summary>
public class MetriconEventFormat : AnalyticEventFormat
{
    public override void SendLevelStart() => Progression.Send(ProgressionStatus.Start, "level");

    public override void SendLevelComplete() => Progression.Send(ProgressionStatus.Complete, "level");

    public override void SendLevelFail() => Progression.Send(ProgressionStatus.Fail, "level");

    public override void SendSpecialEvent(string eventName) => Send(eventName);

    public override void SendSpecialEvent(string eventName, string parameter1) => Send(eventName, parameter1);

    public override void SendSpecialEvent(string eventName, string parameter1, string parameter2) =>
        Send(eventName, parameter1, parameter2);

    public override void SendSpecialEvent(string eventName, string parameter1, string parameter2, string parameter3) =>
        Send(eventName, parameter1, parameter2, parameter3);

    public override void SendSpecialEvent(
        string eventName,
        string parameter1,
        string parameter2,
        string parameter3,
        string parameter4
    ) => Send(eventName, parameter1, parameter2, parameter3, parameter4);

    /// <summary>
    /// The name "GameMode" with "A" and "B" becomes "GameMode:A:B". A null part leaves an empty
    /// segment, and a colon inside a part reads as a further level.
    /// </summary>
    private static void Send(params ReadOnlySpan<string?> parts) => Services.Analytics.Send(string.Join(':', parts));
}
