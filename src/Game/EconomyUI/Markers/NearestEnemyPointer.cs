namespace Game;

/// <summary>Points at the nearest remaining enemy, and on a boss level leads the bare mind to its next host.</summary>
public sealed class NearestEnemyPointer : OffScreenPointer
{
    /// <summary>Meters.</summary>
    [Serialized]
    private float _range;

    protected override void FindTarget(IMainBehaviour mind)
    {
        if (RQMainGroups.LevelFlowData is not { } level)
            return;
        if (!level.BossLevel || mind.GetDataSet<RQPlayerDataSet>().InsideHost)
            ConsiderAll(level.NotPlayerControlledOrKilledLevelTargets.Elements, _range);
        // The bare mind can't hurt the boss.
        else if (RQMainGroups.BeatenBoss is { } boss)
            Consider(boss.MovementTransform.Position);
        else if (RQMainGroups.NonOccupiedAliveNormalEnemyGroup is { } hosts)
            ConsiderAll(hosts.MainList, float.PositiveInfinity);
    }

    private void ConsiderAll(IReadOnlyList<IMainBehaviour> enemies, float range)
    {
        for (var i = 0; i < enemies.Count; i++)
            Consider(enemies[i].MovementTransform.Position, range);
    }
}
