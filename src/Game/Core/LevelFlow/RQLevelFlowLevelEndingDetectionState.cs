/*
 * Raises ShouldEndTrigger in the level data when the player dies or the level is won. Win is
 * reached from the end door, the end area, the death of a group boss, or the occupation of the
 * boss in a boss level. Running out of targets does not win by itself: it raises
 * AllEnemiesKilledEvent and, in the kill-host tutorial, starts a wait for KillHostEvent, which
 * opens the end door.
 */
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

    private LevelFlowDataSet _levelFlowData;
    private RQPlayerDataSet _playerData;
    /// <summary>
    /// Set only while the one-frame wait is running, so that another host change meanwhile does not
    /// start a second one.
    /// </summary>
    private Routine? _delayedEndingForOccupiedBossLevel;
    /// <summary>
    /// Set while the tutorial waits for the host to be killed, which keeps a further change of the
    /// targets from subscribing twice.
    /// </summary>
    private Subscription? _killHostTutorial;
    private bool _isWon;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        if (CanDebug)
            LogHandledEvents();
        _levelFlowData = Main.GetDataSet<LevelFlowDataSet>();
        _playerData = RQMainGroups.Player.GetDataSet<RQPlayerDataSet>();
        this.SubscribeColliders(_levelFlowData.EndDoorTrigger, (s, entered) => s.OnEndDoor(entered));
        this.SubscribeColliders(_levelFlowData.EndAreaTrigger, (s, entered) => s.OnEndArea(entered));
        this.OnIsDeadChanged(
            RQMainGroups.Player.GetDataSet<OrdynLivingDataSet>(),
            (s, _, _, isDead) => s.OnPlayerIsDeadChanged(isDead)
        );
        // A boss level is won by occupying the boss, a level with the group boss tag by the boss's
        // death. The two checks are independent, so a level may have both.
        if (_levelFlowData.BossLevel)
            this.Subscribe(
                _playerData,
                (p, h) => p.onMainHostChanged += h,
                (p, h) => p.onMainHostChanged -= h,
                (RQLevelFlowLevelEndingDetectionState s, IMainBehaviour _, IMainBehaviour? _, IMainBehaviour? _) =>
                    s.OnHostChanged()
            );
        if (_levelFlowData.HasTag(_groupBossLevelTag))
            this.OnIsDeadChanged(
                RQMainGroups.Boss?.GetDataSet<OrdynLivingDataSet>(),
                (s, _, _, isDead) => s.OnGroupBossIsDeadChanged(isDead)
            );
        this.OnRemainingTargetsChanged(_levelFlowData, (s, targets) => s.OnTargetsChanged(targets));
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        // Stops a pending boss win, so it cannot raise the trigger after the state has been left.
        StopRoutine(_delayedEndingForOccupiedBossLevel);
        _delayedEndingForOccupiedBossLevel = null;
        _killHostTutorial = null;
    }

    /// <summary>A level that was won during the knock-out, or in the same frame, ends once the mind is revived.</summary>
    private void OnPlayerIsDeadChanged(bool isDead) => _levelFlowData.ShouldEndTrigger = isDead || _isWon;

    private void OnGroupBossIsDeadChanged(bool isDead)
    {
        if (isDead)
            Win();
    }

    /// <summary>
    /// Sets both flags because OnPlayerIsDeadChanged recomputes ShouldEndTrigger: _isWon is what
    /// carries the win through a death and a revival.
    /// </summary>
    private void Win() => _levelFlowData.ShouldEndTrigger = _isWon = true;

    /// <summary>
    /// Takes only a main with the player tag, while OnEndArea also takes an occupied character.
    /// Once the trigger is set, further entries do nothing.
    /// </summary>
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
        // The first arrival opens the door, which shuts out later ones. In the kill-host tutorial
        // the door is opened by OnKillHostInTutorial instead.
        if (_levelFlowData.LevelEndDoorIsOpened || _levelFlowData.IsKillHostButtonTutorial)
            return;
        if (MainOf(entered) is not { } main || !IsPlayer(main))
            return;
        _levelFlowData.ForceKillHostEvent.Raise();
        OpenEndDoor();
        Win();
    }

    /// <summary>
    /// An occupied character counts only if it has both the agent archetype and the occupied tag;
    /// either one alone is not enough.
    /// </summary>
    private bool IsPlayer(IMainBehaviour main) =>
        main.ContainsTag(_levelFlowData.PlayerTag)
        || (main.ArchetypeID == _levelFlowData.AgentArchetypeID && main.ContainsTag(_levelFlowData.OccupiedTag));

    private void OpenEndDoor()
    {
        _levelFlowData.OpenLevelEndDoorEvent.Raise();
        _levelFlowData.LevelEndDoorIsOpened = true;
    }

    /// <summary>
    /// Runs on each change of host, but acts only if the new host is the boss. A null host is ruled
    /// out first, so it cannot match a missing boss.
    /// </summary>
    private void OnHostChanged()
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

    /// <summary>
    /// Runs on each change of the list but acts only when it is empty: with three targets left, the
    /// first two removals do nothing and the third raises the event.
    /// </summary>
    private void OnTargetsChanged(UniqueList<IMainBehaviour> targets)
    {
        if (targets.Elements.Count > 0)
            return;
        // The tutorial needs a host to kill, so it begins only if the mind is inside one when the
        // last target goes.
        if (_levelFlowData.IsKillHostButtonTutorial && _playerData.InsideHost && _killHostTutorial is null)
            BeginKillHostTutorial();
        _levelFlowData.AllEnemiesKilledEvent.Raise();
    }

    private void BeginKillHostTutorial()
    {
        _killHostTutorial = this.Subscribe(_levelFlowData.KillHostEvent, s => s.OnKillHostInTutorial());
        _levelFlowData.KillHostButtonTutorialPointer?.SetActive(true);
    }

    /// <summary>
    /// Opens the door without calling Win, so the player still has to reach the end door. Releasing
    /// the subscription makes this a single response to the event.
    /// </summary>
    private void OnKillHostInTutorial()
    {
        _levelFlowData.KillHostButtonTutorialPointer?.SetActive(false);
        OpenEndDoor();
        _killHostTutorial?.Release();
        _killHostTutorial = null;
    }

    private void LogHandledEvents()
    {
        const string Handler = "is handled by RQLevelFlowLevelEndingDetectionState";
        Log.Info($"RQLevelFlow: Upon change in ActiveLevelTargets handling opening of gate {Handler}", this);
        Log.Info($"RQLevelFlow: When entering level end area, warning the player {Handler}", this);
        Log.Info(
            $"RQLevelFlow: Upon exiting by the level ending door, killing current host event firing {Handler}",
            this
        );
    }

    /// <summary>
    /// Looks on the collider's own object; a null result makes both trigger handlers ignore the
    /// entry.
    /// </summary>
    private static IMainBehaviour? MainOf(Collider collider) => collider.GetComponent<IMainBehaviour>();
}
