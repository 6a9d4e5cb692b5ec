namespace Game;

/// <summary>
/// Points at the nearest remaining enemy. On a boss level it leads the bare mind to its next host, and to the boss once he
/// is beaten.
/// </summary>
public sealed class NearestEnemyPointer : OffScreenPointer
{
    /// <summary>Meters.</summary>
    [Serialized]
    private float _range;

    protected override void FindTarget(IMainBehaviour mind)
    {
        if (RQMainGroups.LevelFlowData is not { } level)
            return;
        if (level.BossLevel && RQMainGroups.BeatenBoss is { } boss)
            Consider(boss.MovementTransform.Position);
        // The bare mind can't hurt a boss.
        else if (!level.BossLevel || mind.GetDataSet<RQPlayerDataSet>().InsideHost)
            ConsiderAll(level.NotPlayerControlledOrKilledLevelTargets.Elements, _range);
        else if (RQMainGroups.NonOccupiedAliveNormalEnemyGroup is { } hosts)
            ConsiderAll(hosts.MainList, float.PositiveInfinity);
    }

    private void ConsiderAll(IReadOnlyList<IMainBehaviour> enemies, float range)
    {
        for (var i = 0; i < enemies.Count; i++)
            Consider(enemies[i].MovementTransform.Position, range);
    }
}
