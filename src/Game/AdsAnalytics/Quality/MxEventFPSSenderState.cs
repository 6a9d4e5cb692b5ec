/*
 * Remembers the level index when a game mode starts and, on the send signal, reports that level if
 * the latest frame rate is 30 or less.
 */
namespace Game;

/// <summary>Reports a level that ended with a low frame rate.</summary>
public sealed class MxEventFPSSenderState : MonoStateComponent
{
    private const float LowFPS = 30;
    private const float CriticalFPS = 24;

    [Serialized]
    private EventSignalContainer _gameModeStartEvent;

    [Serialized]
    private EventSignalContainer _sendEvent;

    [Serialized]
    private VarField<floatCVK, float> _latestFPS = new();

    [Serialized]
    private VarField<intCVK, int> _levelIndex = new();

    /// <summary>
    /// Holds the index as it was at the start signal, so a later change of the variable does not
    /// alter which level is reported.
    /// </summary>
    private int _latestStartedLevelIndex;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _levelIndex.Get(VariableBlackboard);
        _latestFPS.Get(VariableBlackboard);
        this.Subscribe(_sendEvent, s => s.Send());
        this.Subscribe(_gameModeStartEvent, s => s._latestStartedLevelIndex = s._levelIndex.Value);
    }

    private void Send()
    {
        var fps = _latestFPS.Value;
        // A value of 0 means that nothing has been measured yet, so it is logged as an error and
        // not reported as a slow level.
        if (fps == 0)
            Log.Error("FPS is not being tracked! not sending event", this);
        if (fps is 0 or > LowFPS)
            return;
        // Levels are reported counting from 1, and severity 1 is the worse one. Index 4 at 22 FPS
        // sends "LevelCriticalFPS:5:1"; at 24 or 27 FPS it ends in 2.
        var (level, severity) = (_latestStartedLevelIndex + 1, fps < CriticalFPS ? 1 : 2);
        Services.Analytics.Send($"LevelCriticalFPS:{level}:{severity}");
        Log.Info($"Sent Critical FPS event,Level = {level} - SeverityType = {severity}");
    }
}
