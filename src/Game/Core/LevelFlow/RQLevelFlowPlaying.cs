/*
 * Drives the played part of a level. Each entry restores the time scale, marks the level as
 * playing and lifts the character disables; each exit applies the exit disable and hides the
 * joystick panel. The first entry also runs Begin, which prepares the boss sequence, the player's
 * abilities and the way course progress is measured. Changes in the remaining targets, subscribed
 * to on entry, lead to KillHostIfLevelIsShort. Results are shared with other states through
 * LevelFlowDataSet.
 */
namespace Game;

/// <summary>
/// Runs while the level is played; the deck builder and a knock-out interrupt it. The first entry sets up the course. Enter
/// it first, since sibling states read what it sets.
/// </summary>
public sealed class RQLevelFlowPlaying : MonoStateComponent
{
    private const string GroupBossKillerTag = "GroupBossKiller";

    /// <summary>The disable applied to all characters on exit.</summary>
    [Serialized]
    private SceneObject? _playingExitDisablePrefab;

    [Serialized]
    private GenericKey _goldenBonusLevelTag;

    /// <summary>The level's course, if it has one.</summary>
    [Serialized]
    private VarField<SplinexSplineCVK, Spline> _spline = new();

    [Serialized]
    private VarField<floatCVK, float> _movementSpeedMultiplier = new();

    private LevelFlowDataSet _levelFlowData;
    private bool _hasBegun;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        VDebug.Log("RQLevelFlow: Short Level Logic will be handled by RQLevelFlowPlaying");
        _levelFlowData = Main.GetDataSet<LevelFlowDataSet>();
        // The data set must be fetched before this line, since the subscription and its callback
        // both use it.
        this.OnRemainingTargetsChanged(_levelFlowData, (s, _) => s.KillHostIfLevelIsShort());
        Time.Scale = 1;
        // Nothing in this class clears _hasBegun, so coming back from deck building or a revive
        // keeps the course and the recorded start position.
        if (!_hasBegun)
            Begin(RQMainGroups.Player);
        _levelFlowData.IsPlaying = true;
        DisableCharacters(null);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        DisableCharacters(_playingExitDisablePrefab);
        // The alive check lets the exit finish when the UI manager is missing or already
        // destroyed.
        if (Alive(_levelFlowData.UIManager))
            _levelFlowData.UIManager.ToggleJoystickPanel(false);
    }

    private void Begin(IMainBehaviour player)
    {
        _hasBegun = true;
        _movementSpeedMultiplier.Get(VariableBlackboard);
        _movementSpeedMultiplier.Value = 1;
        if (_levelFlowData.BossLevel)
            ShowBoss(player.GetDataSet<OrdynMovementDataSet>());
        // Assigned in both cases, so a level without the tag also takes the permission away.
        player.GetDataSet<RQPlayerDataSet>().CanUseAbilitiesInsideHost = _levelFlowData.HasTag(_goldenBonusLevelTag);
        if (_levelFlowData.LevelTagSet.Contains(LevelFlowDataSet.GroupBossLevelTag))
            player.AddTag(GroupBossKillerTag);
        _spline.Get(VariableBlackboard);
        _levelFlowData.LevelCourseSpline = _spline.Value;
        // The first match wins: a level with both a spline and an end point follows the spline,
        // and one with neither gets Nothing. LevelCourseSpline has to be assigned first, because
        // this choice reads it.
        _levelFlowData.CourseTravelHandleMethod =
            Alive(_levelFlowData.LevelCourseSpline) ? CourseHandleMethod.Spline
            : Alive(_levelFlowData.LevelEndPoint) ? CourseHandleMethod.DistanceFromEndPoint
            : CourseHandleMethod.Nothing;
        _levelFlowData.PlayerStartedPosition = player.MovementTransform.Position;
    }

    private static void ShowBoss(OrdynMovementDataSet player)
    {
        // Movement is given back only by the camera's callback, so without a camera the player
        // must not be stopped at all.
        if (CameraFollow.instance is not { } camera)
            return;
        player.CanMove = false;
        camera.BossSequence(() => player.CanMove = true);
    }

    /// <summary>In a short level the mind leaves its host once after the second kill.</summary>
    private void KillHostIfLevelIsShort()
    {
        // One kill returns here, two or more go on. Because the test is "below 2" and not "exactly
        // 2", an exhale that the conditions below block at the second kill can still happen at a
        // later change, for example at the third.
        if (_levelFlowData is { HasExhaledAfterTwoKills: true } or { KilledLevelTargetCount: < 2 })
            return;
        if (
            !RQMainGroups.Player.GetDataSet<RQPlayerDataSet>().InsideHost
            || !_levelFlowData.ExhaleAfterTwoKills
            || RQUtility.IsSpecialEnemyOccupiedByPlayer()
            || _levelFlowData.BossLevel
            || _levelFlowData.BonusLevel
        )
            return;
        // Set before the event is raised, so that a target change caused by the event returns at
        // the first check instead of raising it again.
        _levelFlowData.HasExhaledAfterTwoKills = true;
        _levelFlowData.KillHostEvent.Raise();
    }

    /// <summary>Null clears the disables, except that a beaten boss goes on kneeling.</summary>
    private static void DisableCharacters(SceneObject? disable)
    {
        DisableAll(RQMainGroups.PlayerGroup, disable);
        DisableAll(RQMainGroups.SpecialEnemyGroup, disable);
        DisableAll(RQMainGroups.NormalEnemyGroup, disable);
        DisableAll(RQMainGroups.BossGroup, disable);
    }

    private static void DisableAll(UniqueMainListDataSet? group, SceneObject? disable)
    {
        if (group is null)
            return;
        // Walks a copy, so a member that joins or leaves the group meanwhile does not break the
        // loop. Members without a receiver, or with their immunity overridden, keep the disable
        // they have.
        foreach (var member in group.MainList.ToArray())
            if (member.TryGetDataSet<OrdynDisableReceiverDataSet>() is { IsImmunityOverridden: false } receiver)
                receiver.ActiveDisablePrefab = disable;
    }
}
