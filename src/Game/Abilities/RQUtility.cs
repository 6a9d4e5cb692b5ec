namespace Game;

/// <summary>Questions about the player that abilities and levels ask.</summary>
public static class RQUtility
{
    public static bool PlayerHasHost() => PlayerHost is not null;

    public static bool IsSpecialEnemyOccupiedByPlayer() =>
        PlayerHost is { } host && RQMainGroups.SpecialEnemyGroup is { } group && group.Contains(host);

    private static IMainBehaviour? PlayerHost => RQMainGroups.Player.GetDataSet<RQPlayerDataSet>().HostMain;
}
