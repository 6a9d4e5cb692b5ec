/*
 * Groups the blackboard fields for a level's mission name, score and reward. Each detail has a Has
 * flag to check first, because a value alone, such as a score of 0, does not show whether it was
 * supplied.
 */
namespace Game;

/// <summary>The optional details of a level report. The sender and the utility must name the same variables.</summary>
public sealed class LevelReportVariables
{
    [Serialized]
    public VarField<boolCVK, bool> HasMissionName = new();

    [Serialized]
    public VarField<stringCVK, string> MissionName = new();

    [Serialized]
    public VarField<boolCVK, bool> HasLevelScore = new();

    [Serialized]
    public VarField<intCVK, int> LevelScore = new();

    [Serialized]
    public VarField<boolCVK, bool> HasLevelReward = new();

    [Serialized]
    public VarField<intCVK, int> LevelRewardCount = new();

    [Serialized]
    public VarField<stringCVK, string> LevelRewardName = new();

    [Serialized]
    public VarField<stringCVK, string> LevelRewardType = new();

    /// <summary>
    /// Must run before the values are used. A field added to this class needs a line here too, or
    /// it stays unbound.
    /// </summary>
    public void Resolve(IVariableBlackboard? blackboard)
    {
        HasMissionName.Get(blackboard);
        MissionName.Get(blackboard);
        HasLevelScore.Get(blackboard);
        LevelScore.Get(blackboard);
        HasLevelReward.Get(blackboard);
        LevelRewardCount.Get(blackboard);
        LevelRewardName.Get(blackboard);
        LevelRewardType.Get(blackboard);
    }
}
