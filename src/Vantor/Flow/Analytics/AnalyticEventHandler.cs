namespace Vantor;

/// <summary>Forwards every event to all configured senders, in order.</summary>
public sealed class AnalyticEventHandler : InjectionPersistentSingleton<AnalyticEventHandler>
{
    /// <summary>One sender per analytics service.</summary>
    [Serialized]
    private List<AnalyticEventFormat> _formats = [];

    public void SendLevelStart() => _formats.ForEach(static format => format.SendLevelStart());

    public void SendLevelCompleted() => _formats.ForEach(static format => format.SendLevelComplete());

    public void SendLevelFail() => _formats.ForEach(static format => format.SendLevelFail());

    public void SendSpecialEvent(string eventName) => _formats.ForEach(format => format.SendSpecialEvent(eventName));

    public void SendSpecialEvent(string eventName, string parameter1) =>
        _formats.ForEach(format => format.SendSpecialEvent(eventName, parameter1));

    public void SendSpecialEvent(string eventName, string parameter1, string parameter2) =>
        _formats.ForEach(format => format.SendSpecialEvent(eventName, parameter1, parameter2));

    public void SendSpecialEvent(string eventName, string parameter1, string parameter2, string parameter3) =>
        _formats.ForEach(format => format.SendSpecialEvent(eventName, parameter1, parameter2, parameter3));

    public void SendSpecialEvent(
        string eventName,
        string parameter1,
        string parameter2,
        string parameter3,
        string parameter4
    ) => _formats.ForEach(format => format.SendSpecialEvent(eventName, parameter1, parameter2, parameter3, parameter4));
}
