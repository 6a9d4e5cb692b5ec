namespace Game;

/// <summary>Queries about the player, shared by abilities and levels.</summary>
public static class RQUtility
{
    public static bool PlayerHasHost() => PlayerHost is not null;

    public static bool IsSpecialEnemyOccupiedByPlayer() =>
        PlayerHost is { } host && RQMainGroups.SpecialEnemyGroup is { } group && group.Contains(host);

    /// <summary>Bypasses the damage rule: no tags, power or multipliers apply.</summary>
    public static void DefaultApplyAbilityDamage(IMainBehaviour currentAbilityUser, IMainBehaviour currentTarget) =>
        RQAttributes.GetHealth(currentTarget).Current -= RQAttributes
            .GetSkillData(currentAbilityUser)
            .GetCurrentAbilityData()
            .AbilityDamage;

    private static IMainBehaviour? PlayerHost => RQMainGroups.Player.GetDataSet<RQPlayerDataSet>().HostMain;
}
