using System.Collections;

namespace Game;

/// <summary>
/// Detects when the level must end, and opens the end door. The ending state decides the outcome. Runs for the whole
/// level, since it can also be won while the mind is knocked out.
/// </summary>
public sealed class RQLevelFlowLevelEndingDetectionState : MonoStateComponent
{
    [Serialized]
    private GenericKey _groupBossLevelTag;

    private readonly Action<Collider> _onEndDoor;
    private readonly Action<Collider> _onEndArea;
    private readonly Action<IMainBehaviour, bool, bool> _onPlayerIsDeadChanged;
    private readonly Action<IMainBehaviour, bool, bool> _onGroupBossIsDeadChanged;
    private readonly Action<IMainBehaviour, IMainBehaviour?, IMainBehaviour?> _onHostChanged;
    private readonly Action<UniqueList<IMainBehaviour>> _onTargetsChanged;
    private readonly Action _onKillHostInTutorial;
    private LevelFlowDataSet _levelFlowData;
    private RQPlayerDataSet _playerData;
    private OrdynLivingDataSet _playerLife;
    private OrdynLivingDataSet? _groupBossLife;
    private Routine? _delayedEndingForOccupiedBossLevel;
    private bool _isKillHostTutorialRunning;
    private bool _isWon;

    public RQLevelFlowLevelEndingDetectionState()
    {
        _onEndDoor = OnEndDoor;
        _onEndArea = OnEndArea;
        _onPlayerIsDeadChanged = OnPlayerIsDeadChanged;
        _onGroupBossIsDeadChanged = OnGroupBossIsDeadChanged;
        _onHostChanged = OnHostChanged;
        _onTargetsChanged = OnTargetsChanged;
        _onKillHostInTutorial = OnKillHostInTutorial;
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        if (CanDebug)
            SetHandledFlags();
        _levelFlowData = Main.GetDataSet<LevelFlowDataSet>();
        _playerData = RQMainGroups.Player.GetDataSet<RQPlayerDataSet>();
        _playerLife = RQMainGroups.Player.GetDataSet<OrdynLivingDataSet>();
        if (_levelFlowData.EndDoorTrigger is { } door)
            door.onTriggerEnter += _onEndDoor;
        if (_levelFlowData.EndAreaTrigger is { } area)
            area.onTriggerEnter += _onEndArea;
        _playerLife.onIsDeadChanged += _onPlayerIsDeadChanged;
        if (_levelFlowData.BossLevel)
            _playerData.onMainHostChanged += _onHostChanged;
        _groupBossLife = _levelFlowData.HasTag(_groupBossLevelTag)
            ? RQMainGroups.Boss?.GetDataSet<OrdynLivingDataSet>()
            : null;
        if (_groupBossLife is not null)
            _groupBossLife.onIsDeadChanged += _onGroupBossIsDeadChanged;
        _levelFlowData.NotPlayerControlledOrKilledLevelTargets.onChanged += _onTargetsChanged;
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        StopRoutine(_delayedEndingForOccupiedBossLevel);
        _delayedEndingForOccupiedBossLevel = null;
        if (_isKillHostTutorialRunning)
            EndKillHostTutorial();
        if (_levelFlowData.EndDoorTrigger is { } door)
            door.onTriggerEnter -= _onEndDoor;
        if (_levelFlowData.EndAreaTrigger is { } area)
            area.onTriggerEnter -= _onEndArea;
        _playerLife.onIsDeadChanged -= _onPlayerIsDeadChanged;
        _playerData.onMainHostChanged -= _onHostChanged;
        if (_groupBossLife is not null)
            _groupBossLife.onIsDeadChanged -= _onGroupBossIsDeadChanged;
        _levelFlowData.NotPlayerControlledOrKilledLevelTargets.onChanged -= _onTargetsChanged;
    }

    /// <summary>A level that was won during the knock-out, or in the same frame, ends once the mind is revived.</summary>
    private void OnPlayerIsDeadChanged(IMainBehaviour player, bool wasDead, bool isDead) =>
        _levelFlowData.ShouldEndTrigger = isDead || _isWon;

    private void OnGroupBossIsDeadChanged(IMainBehaviour boss, bool wasDead, bool isDead)
    {
        if (isDead)
            Win();
    }

    private void Win() => _levelFlowData.ShouldEndTrigger = _isWon = true;

    private void OnEndDoor(Collider entered)
    {
        if (
            !_levelFlowData.ShouldEndTrigger
            && MainOf(entered) is { } main
            && main.ContainsTag(_levelFlowData.PlayerTag)
        )
            Win();
    }

    /// <summary>Handles the arrival of the mind or of an occupied character.</summary>
    private void OnEndArea(Collider entered)
    {
        if (_levelFlowData.LevelEndDoorIsOpened || _levelFlowData.IsKillHostButtonTutorial)
            return;
        if (MainOf(entered) is not { } main || !IsPlayer(main))
            return;
        _levelFlowData.ForceKillHostEvent.Raise();
        OpenEndDoor();
        Win();
    }

    private bool IsPlayer(IMainBehaviour main) =>
        main.ContainsTag(_levelFlowData.PlayerTag)
        || (main.ArchetypeID == _levelFlowData.AgentArchetypeID && main.ContainsTag(_levelFlowData.OccupiedTag));

    private void OpenEndDoor()
    {
        _levelFlowData.OpenLevelEndDoorEvent.Raise();
        _levelFlowData.LevelEndDoorIsOpened = true;
    }

    private void OnHostChanged(IMainBehaviour player, IMainBehaviour? oldHost, IMainBehaviour? newHost)
    {
        if (_delayedEndingForOccupiedBossLevel is null && _playerData.HostMain is { } host && host == RQMainGroups.Boss)
            _delayedEndingForOccupiedBossLevel = StartRoutine(EndNextFrame());
    }

    private IEnumerator EndNextFrame()
    {
        yield return null;
        Win();
        _delayedEndingForOccupiedBossLevel = null;
    }

    private void OnTargetsChanged(UniqueList<IMainBehaviour> targets)
    {
        if (targets.Elements.Count > 0)
            return;
        if (_levelFlowData.IsKillHostButtonTutorial && _playerData.InsideHost && !_isKillHostTutorialRunning)
            BeginKillHostTutorial();
        _levelFlowData.AllEnemiesKilledEvent.Raise();
    }

    private void BeginKillHostTutorial()
    {
        _isKillHostTutorialRunning = true;
        _levelFlowData.KillHostEvent.Register(_onKillHostInTutorial);
        _levelFlowData.KillHostButtonTutorialPointer?.SetActive(true);
    }

    private void OnKillHostInTutorial()
    {
        _levelFlowData.KillHostButtonTutorialPointer?.SetActive(false);
        OpenEndDoor();
        EndKillHostTutorial();
    }

    private void EndKillHostTutorial()
    {
        _levelFlowData.KillHostEvent.Unregister(_onKillHostInTutorial);
        _isKillHostTutorialRunning = false;
    }

    private void SetHandledFlags()
    {
        const string Handler = "is handled by RQLevelFlowLevelEndingDetectionState";
        Log.Info($"RQLevelFlow: Upon change in ActiveLevelTargets handling opening of gate {Handler}", this);
        Log.Info($"RQLevelFlow: When entering level end area, warning the player {Handler}", this);
        Log.Info(
            $"RQLevelFlow: Upon exiting by the level ending door, killing current host event firing {Handler}",
            this
        );
    }

    private static IMainBehaviour? MainOf(Collider collider) => collider.GetComponent<IMainBehaviour>();
}
