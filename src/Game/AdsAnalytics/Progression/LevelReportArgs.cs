/*
 * Defines mutable arguments in which a Has flag tells whether the matching values were supplied;
 * without a write they stay false, 0 and null.
 */
namespace Game;

// Filled in by the subscribers of TamskAnalyticsEventUtility's events.

public sealed class MissionNameEventArg
{
    public bool HasMissionName;
    public string? MissionName;
}

public sealed class LevelRewardEventArg
{
    public bool HasLevelReward;
    public int LevelRewardCount;
    public string? LevelRewardName;
    public string? LevelRewardType;
}

public sealed class LevelScoreEventArg
{
    public bool HasLevelScore;
    public int LevelScoreCount;
}
