/*
 * Plays a boss level from its introduction to the win in a single timed run. The scene combines
 * the level flow, the player's mind and a bare boss that joins the boss group, and the test steers
 * them through shared data sets.
 */
using Game;

namespace Tests;

public sealed class BossLevelTests()
    : LevelTest(
        $$"""
        "Flow": { "from": "Levels/Flow", "components": { "LevelSetup": { "BossLevel": true } } },
        "Mind": { "from": "Characters/Mind" },
        "Eye": { "from": "Levels/Eye" },
        "Boss": { "at": [0, 0.3, 9], "components": {
            "Rigidbody": { "_useGravity": false },
            "EmptyState": {},
            "ConfigurableBlackboard": {},
            "RQMain": { "_blackboard": ".", "_beginOnStart": true, "_running": ".", "_groupTags": ["Groups/Boss"] },
            {{ProbePlayerManifest.Text}}
        } }
        """
    )
{
    [Fact]
    public void Boss_introduction_plays_once_and_occupying_the_boss_wins()
    {
        var data = RQMainGroups.LevelFlowData;
        var mind = RQMainGroups.Player.GetDataSet<OrdynMovementDataSet>();
        var won = false;
        data.WinEvent.Register(() => won = true);
        Assert.False(mind.CanMove);
        // The introduction waits for the deck: holding this flag for a moment and clearing it lets
        // the level proceed.
        data.CreatingDeck = true;
        Run(0.2f);
        data.CreatingDeck = false;
        Run(4);
        Assert.True(mind.CanMove && data.IsPlaying);
        // Movement would be locked again if the introduction played a second time.
        Run(1);
        Assert.True(mind.CanMove);

        var boss = (RQMain)RQMainGroups.Boss!;
        // The bare boss has no spine entry, so one is supplied before the player occupies it.
        boss.VariableBlackboard.SetValueOrCreateNewAndSet(
            Resources.Load<TransformCVK>("Characters/Body/Spine")!,
            boss.Transform
        );
        RQMainGroups.Player.GetDataSet<RQPlayerDataSet>().HostMain = boss;
        // At 2.4 seconds the level is ending and the boss is frozen, but the win is raised only by
        // 2.6.
        Run(2.4f);
        Assert.True(data.IsEnding);
        Assert.False(boss.GetDataSet<OrdynMovementDataSet>().CanMove || won);
        Run(0.2f);
        Assert.True(won);
        Assert.Empty(Log.Errors);
    }
}
