/*
 * Turns three signals that carry no data into questions for the rest of the game. When a signal
 * arrives, its handler creates an empty argument object, passes it through the matching static
 * event for subscribers to fill in, and copies the answers into the report variables. The signals
 * are connected in the prepare step, once the report has been resolved, and are released on
 * destruction.
 */
namespace Game;

/// <summary>Asks the game for a level's mission, reward and score whenever the progression sender requests them.</summary>
public sealed class TamskAnalyticsEventUtility : NonPersistentSingletonSAB<TamskAnalyticsEventUtility>
{
    [Serialized]
    private EventSignalContainer _levelMissionNameRequestEvent;

    [Serialized]
    private EventSignalContainer _levelRewardRequestEvent;

    [Serialized]
    private EventSignalContainer _levelScoreRequestEvent;

    [Serialized]
    private LevelReportVariables _report = new();

    private readonly ChannelSubscriptions _signals = new();

    /// <summary>
    /// Static events outlive the instance, so the reset has to clear them. Otherwise handlers added
    /// before the reset would still be called after it.
    /// </summary>
    static TamskAnalyticsEventUtility() =>
        Runtime.OnReset(() =>
        {
            onLevelMissionNameRequestEvent = null;
            onLevelRewardRequestEvent = null;
            onLevelScoreRequestEvent = null;
        });

    public static event Action<MissionNameEventArg>? onLevelMissionNameRequestEvent;

    public static event Action<LevelRewardEventArg>? onLevelRewardRequestEvent;

    public static event Action<LevelScoreEventArg>? onLevelScoreRequestEvent;

    protected override void OnInitialize() => DirezizApplicationBehaviourController.Register(this);

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        _signals.UnsubscribeAll();
        DirezizApplicationBehaviourController.Unregister(this);
    }

    protected override void OnReceiveApplicationPrepare()
    {
        base.OnReceiveApplicationPrepare();
        // Comes before the subscriptions because the handlers write to the report's variables as
        // soon as a signal arrives.
        _report.Resolve(null);
        _signals.Subscribe(_levelMissionNameRequestEvent, RequestMissionName);
        _signals.Subscribe(_levelRewardRequestEvent, RequestReward);
        _signals.Subscribe(_levelScoreRequestEvent, RequestScore);
    }

    /// <summary>
    /// Subscribers answer by changing the object they receive, so T has to be a reference type for
    /// the answers to reach the caller. They share one object and run in turn: the last to set a
    /// property wins, and without subscribers the constructor's values are returned.
    /// </summary>
    private static T Ask<T>(Action<T>? subscribers)
        where T : new()
    {
        var result = new T();
        subscribers?.Invoke(result);
        return result;
    }

    private void RequestMissionName()
    {
        var mission = Ask(onLevelMissionNameRequestEvent);
        // Both variables are written even if nobody answered, so the answer for an earlier level
        // does not linger.
        _report.HasMissionName.Value = mission.HasMissionName;
        _report.MissionName.Value = mission.MissionName;
    }

    private void RequestReward()
    {
        var reward = Ask(onLevelRewardRequestEvent);
        _report.HasLevelReward.Value = reward.HasLevelReward;
        _report.LevelRewardCount.Value = reward.LevelRewardCount;
        _report.LevelRewardName.Value = reward.LevelRewardName;
        _report.LevelRewardType.Value = reward.LevelRewardType;
    }

    private void RequestScore()
    {
        var score = Ask(onLevelScoreRequestEvent);
        _report.HasLevelScore.Value = score.HasLevelScore;
        _report.LevelScore.Value = score.LevelScoreCount;
    }
}
