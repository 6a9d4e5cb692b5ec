namespace Game;

/// <summary>
/// Points the tutorial hand at the boss while the mind has a host, and otherwise at an enemy to take over.
/// </summary>
public sealed class BossLevelTutorial : ListeningGameModeBehaviour, IFrameTick
{
    private static readonly Vector3 BossOffset = new(0, 3.5f, 0);
    private static readonly Vector3 EnemyOffset = new(0, 2.5f, 0);

    [Serialized]
    private EventSignalContainer OnInhaleEvent;

    [Serialized]
    private EventSignalContainer OnExhaleEvent;

    [Serialized]
    private SceneObject Hand;

    private Transform? _currentHandObject;
    private Vector3 _currentOffset;
    private OrdynLivingDataSet? _followedEnemy;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        Listen(OnInhaleEvent, OnInhale);
        Listen(OnExhaleEvent, OnExhale);
        Hand.SetActive(true);
    }

    public void OnInhale() =>
        (_currentHandObject, _currentOffset, _followedEnemy) = (
            RQMainGroups.Boss?.GetDataSet<OrdynMovementDataSet>().MoveTransform,
            BossOffset,
            null
        );

    public void OnExhale()
    {
        _followedEnemy = null;
        foreach (var enemy in RQMainGroups.LevelTargetEnemyGroup?.MainList ?? [])
            if (enemy.GetDataSet<OrdynLivingDataSet>() is { IsDead: false } living)
                (_currentHandObject, _currentOffset, _followedEnemy) = (enemy.Transform, EnemyOffset, living);
    }

    public void FrameTick()
    {
        // The previous host is still dying when the channel is raised.
        if (_followedEnemy is { IsDead: true })
            OnExhale();
        if (Alive(_currentHandObject))
            Hand.Transform.Position = _currentHandObject.Position + _currentOffset;
    }
}
