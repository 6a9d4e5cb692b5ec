namespace Game;

/// <summary>
/// Points the tutorial hand at the boss while the mind has a host, and otherwise at the next host, which is the boss once he
/// is beaten.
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
    private bool _isBare;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        Listen(OnInhaleEvent, OnInhale);
        Listen(OnExhaleEvent, OnExhale);
        Hand.SetActive(true);
    }

    public void OnInhale()
    {
        _isBare = false;
        PointAtBoss();
    }

    public void OnExhale()
    {
        _isBare = true;
        PointAtNextHost();
    }

    public void FrameTick()
    {
        // Hosts die and arrive at any time.
        if (_isBare)
            PointAtNextHost();
        if (Alive(_currentHandObject))
            Hand.Transform.Position = _currentHandObject.Position + _currentOffset;
    }

    private void PointAtBoss() =>
        (_currentHandObject, _currentOffset) = (RQMainGroups.Boss?.MovementTransform, BossOffset);

    private void PointAtNextHost()
    {
        if (RQMainGroups.BeatenBoss is not null)
            PointAtBoss();
        else if (RQMainGroups.NonOccupiedAliveNormalEnemyGroup?.MainList is [.., var host])
            (_currentHandObject, _currentOffset) = (host.MovementTransform, EnemyOffset);
    }
}
