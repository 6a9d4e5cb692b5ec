namespace Game;

/// <summary>Runs every enemy spawner of the level until the boss kneels.</summary>
public sealed class RQLevelFlowFindAllBossSpawnersAndEnter : MonoStateComponent
{
    [Serialized]
    private GenericKey _bossKneelTag;

    private List<BossLevelEnemySpawner> _runningSpawners = [];

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        Log.Info("RQLevelFlow: Finding all boss level enemy spawners then entering to them.");
        _runningSpawners = Scenes.FindComponents<BossLevelEnemySpawner>();
        foreach (var spawner in _runningSpawners)
            spawner.CheckoutEnter(Main);
        this.Subscribe(
            RQMainGroups.Boss,
            (boss, h) => boss.onTagAdded += h,
            (boss, h) => boss.onTagAdded -= h,
            (RQLevelFlowFindAllBossSpawnersAndEnter s, IMainBehaviour _, string tag) => s.OnBossTagAdded(tag)
        );
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        StopSpawners();
    }

    private void OnBossTagAdded(string tag)
    {
        if (tag == _bossKneelTag.ID)
            StopSpawners();
    }

    private void StopSpawners()
    {
        foreach (var spawner in _runningSpawners)
            spawner.CheckoutExit();
        _runningSpawners.Clear();
    }
}
