namespace Game;

/// <summary>
/// Looks up the characters and the flow of the running level. A group is null until its first member joins.
/// </summary>
public sealed class RQMainGroups : PersistentSingleton<RQMainGroups>
{
    [Serialized]
    private GenericKey _playerGroup;

    [Serialized]
    private GenericKey _normalEnemyGroup;

    [Serialized]
    private GenericKey _specialEnemyGroup;

    /// <summary>Holds the boss of a group-boss level.</summary>
    [Serialized]
    private GenericKey _bossEnemyGroup;

    /// <summary>Enemies that must be killed or taken over to clear the level.</summary>
    [Serialized]
    private GenericKey _levelTargetEnemyGroup;

    [Serialized]
    private GenericKey _levelFlowGroup;

    [Serialized]
    private GenericKey _nonOccupiedAliveNormalEnemyGroup;

    public static UniqueMainListDataSet? PlayerGroup => Group(groups => groups._playerGroup);

    /// <summary>The player's mind; null outside a level.</summary>
    public static IMainBehaviour Player => First(PlayerGroup)!;

    public static UniqueMainListDataSet? NormalEnemyGroup => Group(groups => groups._normalEnemyGroup);

    public static UniqueMainListDataSet? SpecialEnemyGroup => Group(groups => groups._specialEnemyGroup);

    public static UniqueMainListDataSet? BossGroup => Group(groups => groups._bossEnemyGroup);

    public static IMainBehaviour? Boss => First(BossGroup);

    /// <summary>The boss once the mind can take him; null before that.</summary>
    public static IMainBehaviour? BeatenBoss =>
        Boss is { } boss && Player.GetDataSet<AgentTargetingDataSet>().Allows(boss) ? boss : null;

    public static UniqueMainListDataSet? LevelTargetEnemyGroup => Group(groups => groups._levelTargetEnemyGroup);

    public static UniqueMainListDataSet? LevelFlowGroup => Group(groups => groups._levelFlowGroup);

    /// <summary>The main that runs the level's flow; null outside a level.</summary>
    public static IMainBehaviour LevelFlow => First(LevelFlowGroup)!;

    /// <summary>The state of the running level; null outside a level.</summary>
    public static LevelFlowDataSet LevelFlowData => LevelFlow?.GetDataSet<LevelFlowDataSet>()!;

    public static UniqueMainListDataSet? NonOccupiedAliveNormalEnemyGroup =>
        Group(groups => groups._nonOccupiedAliveNormalEnemyGroup);

    public static UniqueMainListDataSet? GetDataSet(string id) =>
        MBDataSetDictionaryRegistry<UniqueMainListDataSet>.TryGetGlobalData(id, out var group) ? group : null;

    public static List<IMainBehaviour>? GetGlobalList(string id) => VMainUtility.GetGlobalList(id);

    private static UniqueMainListDataSet? Group(Func<RQMainGroups, GenericKey?> key) =>
        instance is { } groups && key(groups) is { } found ? GetDataSet(found.ID) : null;

    private static IMainBehaviour? First(UniqueMainListDataSet? group) =>
        group is { MainList: [var first, ..] } ? first : null;
}
