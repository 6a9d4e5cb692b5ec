/*
 * Watches the highest course percentage travelled and acts on the first change that meets the
 * conditions in Check. It then raises the kill event and enables the player's auto-kill timer,
 * unless level flags rule either out.
 */
namespace Game;

/// <summary>Halfway through a crowded level the host dies, and later hosts last only as long as the exhale timer.</summary>
public sealed class RQLevelFlowHalfwayKillHostAndExhaleTimerEnabler : LevelFlowState
{
    private const float Halfway = 0.5f;
    private const int MostEnemiesWithoutRule = 8;

    private Subscription? _progress;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _progress = this.Subscribe(
            Level,
            (d, h) => d.onHighestPlayerTravelledCoursePercentageChanged += h,
            (d, h) => d.onHighestPlayerTravelledCoursePercentageChanged -= h,
            (RQLevelFlowHalfwayKillHostAndExhaleTimerEnabler s, IMainBehaviour _, float _, float now) => s.Check(now)
        );
    }

    private void Check(float progress)
    {
        // A missing enemy group counts as zero enemies, so the rule does not fire.
        var enemies = RQMainGroups.NormalEnemyGroup?.MainList.Count ?? 0;
        // The subscription survives this return, so the test repeats: 8 enemies at 0.6 do nothing,
        // but 9 at 0.7 pass.
        if (progress < Halfway || Level.IsKillHostButtonTutorial || enemies <= MostEnemiesWithoutRule)
            return;
        _progress?.Release();
        if (!Level.DontKillHostHalfWay)
            Level.KillHostEvent.Raise();
        if (!Level.NeverEnableAutoKillHostTimer && !Level.ExhaleAfterTwoKills)
            Player.AutoKillHostTimerEnabled = true;
    }
}
