/*
 * Turns the start and end of a game mode into publisher events, analytics messages and log lines.
 * OnActorEnter binds the variables and subscribes to the two channels; OnGameModeStart records the
 * level and attempt, and OnGameModeEnd picks the win or loss report. The request events ask their
 * subscribers for the optional details, which travel back through the variables of _report. Those
 * are read right after the request, so a subscriber must write them before its handler returns.
 */
namespace Game;

/// <summary>Reports the start and the result of each level to the publisher and the game analytics.</summary>
public sealed class TamskAnalyticsEventSenderState : MonoStateComponent
{
    /// <summary>Also send progression events to the game analytics.</summary>
    [Serialized]
    private bool _sendProgressionEventSelf;

    [Serialized]
    private EventSignalContainer _gameModeStart;

    [Serialized]
    private EventSignalContainer _gameModeEnd;

    [Serialized]
    private EventSignalContainer _raisedLevelMissionNameRequestEvent;

    [Serialized]
    private EventSignalContainer _raisedLevelRewardRequestEvent;

    [Serialized]
    private EventSignalContainer _raisedLevelScoreRequestEvent;

    [Serialized]
    private LevelReportVariables _report = new();

    [Serialized]
    private VarField<intCVK, int> _levelIndex = new();

    /// <summary>1 on the first attempt.</summary>
    [Serialized]
    private VarField<intCVK, int> _currentLevelAttemptCount = new();

    [Serialized]
    private VarField<GenericKeyCVK, GenericKey> _outcomeKey = new();

    [Serialized]
    private GenericKey _levelWinKey;

    [Serialized]
    private GenericKey _levelLoseKey;

    // Recorded at the start, because counting a win changes both variables.
    private int _startedLevelCount;
    private int _startedAttemptCount;

    private (string, object?) Level => ("level", _startedLevelCount);

    private (string, object?) Attempt => ("attempt", _startedAttemptCount);

    /// <summary>
    /// Null means that no score was supplied, which is not the same as a score of 0. A loss sends
    /// the null as it is, while a win sends 0 in its place.
    /// </summary>
    private int? Score => _report.HasLevelScore.Value ? _report.LevelScore.Value : null;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _levelIndex.Get(VariableBlackboard);
        _currentLevelAttemptCount.Get(VariableBlackboard);
        _outcomeKey.Get(VariableBlackboard);
        _report.Resolve(VariableBlackboard);
        this.Subscribe(_gameModeStart, s => s.OnGameModeStart());
        this.Subscribe(_gameModeEnd, s => s.OnGameModeEnd());
    }

    private void OnGameModeStart()
    {
        (_startedLevelCount, _startedAttemptCount) = (_levelIndex.Value + 1, _currentLevelAttemptCount.Value);
        _raisedLevelMissionNameRequestEvent.Raise();
        // A retry sends level_restart and then level_start as well: attempt 1 sends only the
        // start, and attempt 2 sends both.
        if (_startedAttemptCount > 1)
        {
            Services.Publisher.Send("level_restart", Level, Attempt);
            LogEvent("Restart");
        }
        Services.Publisher.Send("level_start", Level, Attempt);
        LogEvent("Start");
        SendToAnalytics(ProgressionStatus.Start);
    }

    /// <summary>
    /// The outcome must be set before this event is raised. One that matches neither key is not
    /// reported.
    /// </summary>
    private void OnGameModeEnd()
    {
        if (_outcomeKey.Value == _levelWinKey)
            ReportWin();
        else if (_outcomeKey.Value == _levelLoseKey)
            ReportLoss();
    }

    private void ReportWin()
    {
        // Both requests come before the variables are read; otherwise the report could carry the
        // details of an earlier level.
        _raisedLevelRewardRequestEvent.Raise();
        _raisedLevelScoreRequestEvent.Raise();
        var (name, type, count) = (
            _report.LevelRewardName.Value,
            _report.LevelRewardType.Value,
            _report.LevelRewardCount.Value
        );
        // Joins the parts with slashes, so the name Coins, the type Soft and the count 50 give
        // Coins/Soft/50. Without a reward the publisher gets null.
        var reward = _report.HasLevelReward.Value ? $"{name}/{type}/{count}" : null;
        Services.Publisher.Send("level_complete", Level, Attempt, ("score", Score ?? 0), ("reward", reward));
        LogEvent("Complete", $" - Reward[Name = {name},Type = {type},Count = {count}] - Score = {Score ?? 0}");
        SendToAnalytics(ProgressionStatus.Complete);
    }

    private void ReportLoss()
    {
        _raisedLevelScoreRequestEvent.Raise();
        Services.Publisher.Send("level_fail", Level, Attempt, ("score", Score));
        LogEvent("Fail", $" - Score = {Score}");
        SendToAnalytics(ProgressionStatus.Fail);
    }

    private void SendToAnalytics(ProgressionStatus status)
    {
        // The status name becomes part of the event text: a win on level 12 sends
        // DE_LevelComplete:12. This message does not depend on _sendProgressionEventSelf, which
        // only adds the progression event below.
        Services.Analytics.Send($"DE_Level{status}:{_startedLevelCount}");
        if (_sendProgressionEventSelf)
            Progression.Send(status, _startedLevelCount.ToString());
    }

    /// <summary>
    /// The details follow the attempt count directly, so a caller must include its own separator,
    /// as the win and loss reports do.
    /// </summary>
    private void LogEvent(string name, string details = "") =>
        Log.Info(
            $"TamskAnalytics: Level {name} - Level Count = {_startedLevelCount} - CurrentLevelAttemptCount = {_startedAttemptCount}{details}"
        );
}
