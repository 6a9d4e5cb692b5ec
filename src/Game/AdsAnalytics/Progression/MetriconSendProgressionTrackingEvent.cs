/*
 * Gives flow graphs a node that sends a level's start, completion or failure, or a special event,
 * to the analytics service. TrySend checks the network and builds the level name, Send chooses the
 * form of the event, and ParameterText limits the extra text.
 */
namespace Game;

/// <summary>
/// A new member needs its own case in Send, which casts each defined value except Special to
/// ProgressionStatus.
/// </summary>
public enum MxLevelProgressionEvents
{
    LevelStarted,
    LevelCompleted,
    LevelFailed,
    Special,
}

/// <summary>Sends a level's progression, or a special event within it, to the game analytics.</summary>
[GraphInfo("Send Progression Event", "Vantor/Analytics")]
public sealed class MetriconSendProgressionTrackingEvent : FlowNode
{
    private const int MaxParameters = 3;
    private const int MaxParameterLength = 15;

    private FlowOutput _outAnyTry;
    private FlowOutput _outFailure;
    private FlowOutput _outSuccess;
    private ValueInput<int> _levelIndex;
    private ValueInput<MxLevelProgressionEvents> _eventType;
    private ValueInput<string> _specialName;
    private ValueInput<List<string>> _specialParameters;

    protected override void RegisterPorts()
    {
        _outAnyTry = AddFlowOutput("Out Any Try");
        _outFailure = AddFlowOutput("Out Event Sent Failure");
        _outSuccess = AddFlowOutput("Out Event Sent Success");
        _levelIndex = AddValueInput<int>("Level ID");
        _eventType = AddValueInput<MxLevelProgressionEvents>("Event Type");
        _specialName = AddValueInput<string>("Special Event Name");
        _specialParameters = AddValueInput<List<string>>("Special Event Params");
        AddFlowInput("Try Send", TrySend);
    }

    private void TrySend(FlowContext flow)
    {
        // Read once, so that the send and the chosen output agree. The success output means that
        // the network was reachable, not that the service accepted the event.
        var isReachable = Services.Network.IsReachable;
        // Makes the index one-based and pads it to at least three digits: 0 gives level_001, 41
        // gives level_042 and 1234 gives level_1235.
        if (isReachable)
            Send($"level_{_levelIndex.Value + 1:000}");
        (isReachable ? _outSuccess : _outFailure).Call(flow);
        _outAnyTry.Call(flow);
    }

    private void Send(string level)
    {
        var type = _eventType.Value;
        if (type == MxLevelProgressionEvents.Special)
        {
            // For level_007, the name Boost and the parameters a and b, this gives
            // level_007:Boost:a:b.
            var text = $"{level}:{_specialName.Value}:{ParameterText()}";
            Services.Analytics.Send(text);
            Log.Info("Metricon Sent special progression event, " + text);
        }
        else if (Enum.IsDefined(type))
        {
            // The first three event types have the same values as the statuses, so they can be cast.
            var status = (ProgressionStatus)type;
            Progression.Send(status, level);
            Log.Info($"Metricon Progression Event = {status} {level}");
        }
    }

    /// <summary>
    /// Keeps the first three parameters and cuts each to 15 characters, so a fourth is dropped and
    /// a text of 20 characters loses its last 5. A null or empty list gives NoParam.
    /// </summary>
    private string ParameterText() =>
        _specialParameters.Value is { Count: > 0 } parameters
            ? string.Join(
                ':',
                parameters.Take(MaxParameters).Select(text => text[..Math.Min(text.Length, MaxParameterLength)])
            )
            : "NoParam";
}
