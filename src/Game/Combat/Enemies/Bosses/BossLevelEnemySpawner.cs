namespace Game;

/// <summary>
/// Keeps a boss level supplied with hosts: when the last normal enemy dies, a new one spawns behind the player.
/// </summary>
public sealed class BossLevelEnemySpawner : MonoStateComponent
{
    private const float SpawnDistance = 4.2f;
    private const float WallClearance = 0.6f;

    /// <summary>Between the centers of the player and the new enemy, who would push each other away if they overlapped.</summary>
    private const float LeastDistance = 1;

    /// <summary>Above the ground, not the player: a mind that hops out of its host is higher than the walls.</summary>
    private const float RayHeight = 0.4f;

    [Serialized]
    public SceneObject EnemyAgent;

    [Serialized]
    public SceneObject SpawnFX;

    /// <summary>Layers that block the spawn position.</summary>
    [Serialized]
    public LayerMask layer_mask;

    private LevelFlowDataSet _levelFlowData;

    public void OnAgentDied(IMainBehaviour main)
    {
        if (RQMainGroups.NonOccupiedAliveNormalEnemyGroup is not { MainList.Count: > 0 })
            InstantiateEnemy();
    }

    public void InstantiateEnemy()
    {
        var (position, parent) = (SpawnPoint() with { Y = 0 }, _levelFlowData.LevelParentTransform);
        Instantiate(SpawnFX, position, MathUtil.Euler(-90, 0, 0), parent);
        var enemy = Instantiate(EnemyAgent, position, Quaternion.Identity, parent).GetComponent<IMainBehaviour>()!;
        enemy.InitializeIfNot();
        enemy.BeginIfNot();
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _levelFlowData = Main.GetDataSet<LevelFlowDataSet>();
        this.Subscribe(_levelFlowData.AgentKilledEvent, (s, main) => s.OnAgentDied(main));
    }

    private Vector3 SpawnPoint()
    {
        var player = RQMainGroups.Player.MovePosition();
        var toBoss = RQMainGroups.Boss is { } boss ? boss.MovePosition() - player : Vector3.UnitZ;
        var away = -MathUtil.Normalized(toBoss with { Y = 0 });
        if (!Physics.Raycast(player with { Y = RayHeight }, away, out var hit, SpawnDistance, layer_mask))
            return player + away * SpawnDistance;
        var distance = hit.Distance - WallClearance;
        var point = distance < LeastDistance ? Beside(player, away) : player + away * distance;
        Log.Info($"{hit.Root!.Position:F2} - {point:F2}");
        return point;
    }

    /// <summary>A free position beside a player who has his back to a wall or stands in a corner.</summary>
    private Vector3 Beside(Vector3 player, Vector3 away)
    {
        foreach (var angle in (ReadOnlySpan<float>)[120, -120, 150, -150])
        {
            var side = Vector3.Transform(away, MathUtil.Euler(0, angle, 0));
            if (!Physics.Raycast(player with { Y = RayHeight }, side, SpawnDistance, layer_mask))
                return player + side * SpawnDistance;
        }
        return player - away * LeastDistance;
    }
}
