/*
 * Plays a level with four probe enemies, each both a normal enemy and a level target, and a player
 * who is moved by no one. The tests raise kill events or add enemies to the player's controlled
 * list by hand, then read counts and events from the level's data. ProbeEnemyManifest gives each
 * enemy its attributes, and the state under Running scales them by the rates in the level text.
 * The constructor starts the run, so tests begin at the Started phase.
 */
using Game;

namespace Tests;

/// <summary>A level with level targets.</summary>
public sealed class LevelTargetTests : EngineTest
{
    private const string Enemy = """
        { "components": {
            "EmptyState": {},
            "RQMain": { "_beginOnStart": true, "_running": ".", "_groupTags": ["Groups/NormalEnemies", "Groups/LevelTargets"] },
            "ProbeEnemyManifest": {}
        } }
        """;

    /// <summary>
    /// Health starts at 100 and has rate 2, which gives 200. Power starts at 100 and has rate 0.5,
    /// which gives 50.
    /// </summary>
    private const string Level = $$"""
        "Flow": { "from": "Levels/Flow", "components": {
            "RQLevelFlowManifest": { "_levelFlowData": { "_isKillHostButtonTutorial": true } },
            "RQLevelDifficultyHandlerManifest": { "_levelDifficultyData": { "_healthRate": 2, "_powerRate": 0.5 } }
        }, "children": { "Running": { "components": { "RQLevelDifficultyHandleState": {} } } } },
        {{ProbePlayerManifest.Player}},
        "A": {{Enemy}}, "B": {{Enemy}}, "C": {{Enemy}}, "D": {{Enemy}}
        """;

    private readonly GameRun _game;

    public LevelTargetTests() => _game = new GameRun(Level).Start().RunUntil("Started");

    [Fact]
    public void Targets_are_removed_once_and_the_last_one_starts_the_leave_host_tutorial()
    {
        GameRun.Run(seconds: 0.5f);
        var data = RQMainGroups.LevelFlowData;
        var player = RQMainGroups.Player.GetDataSet<RQPlayerDataSet>();
        var enemies = RQMainGroups.LevelTargetEnemyGroup!.MainList;
        List<string> recorded = [];
        data.AllEnemiesKilledEvent.Register(() => recorded.Add("cleared"));
        data.OpenLevelEndDoorEvent.Register(() => recorded.Add("open"));
        Assert.Equal(4, data.NotPlayerControlledOrKilledLevelTargets.Elements.Count);

        // The player's own host is reported as killed first. That must not raise the kill count.
        player.HostMain = enemies[0];
        data.AgentKilledEvent.Raise(enemies[0]);
        Assert.Equal(0, data.KilledLevelTargetCount);
        data.AgentKilledEvent.Raise(enemies[1]);
        // The same enemy is reported twice, as can happen with several hits, and still counts
        // once.
        data.AgentKilledEvent.Raise(enemies[1]);
        Assert.Equal(1, data.KilledLevelTargetCount);
        // A was the host, B is killed and C now controlled, so D is the only target left and
        // nothing may be reported yet. Controlling D clears the level although just one enemy was
        // killed.
        player.MindControlledList.Add(enemies[2]);
        Assert.Empty(recorded);
        player.MindControlledList.Add(enemies[3]);
        Assert.Equal(["cleared"], recorded);

        data.KillHostEvent.Raise();
        data.KillHostEvent.Raise();
        Assert.Equal(["cleared", "open"], recorded);
        GameRun.Run(seconds: 1);
        // The second request to kill the host has not opened the door again, and an open door
        // alone does not win: the level is still being played.
        Assert.True(data is { LevelEndDoorIsOpened: true, IsPlaying: true });
    }

    [Fact]
    public void Short_level_kills_the_host_once_after_the_second_kill()
    {
        GameRun.Run(seconds: 0.5f);
        var data = RQMainGroups.LevelFlowData;
        var enemies = RQMainGroups.LevelTargetEnemyGroup!.MainList;
        var asked = 0;
        data.KillHostEvent.Register(() => asked++);
        // Set by hand so that the level is one where the second kill has not yet had its effect.
        data.HasExhaledAfterTwoKills = false;
        RQMainGroups.Player.GetDataSet<RQPlayerDataSet>().HostMain = enemies[0];
        // The first kill asks for nothing, the second asks for the host's death and the third must
        // not ask again.
        data.AgentKilledEvent.Raise(enemies[1]);
        Assert.Equal(0, asked);
        data.AgentKilledEvent.Raise(enemies[2]);
        data.AgentKilledEvent.Raise(enemies[3]);
        Assert.Equal(1, asked);
    }

    [Fact]
    public void Difficulty_rates_scale_enemy_attributes()
    {
        foreach (var enemy in RQMainGroups.NormalEnemyGroup!.MainList)
        {
            // The maximum has to grow with the current value, or the enemy would have more health
            // than it can hold.
            Assert.Equal((200, 200), (RQAttributes.GetHealth(enemy).Current, RQAttributes.GetHealth(enemy).CurrentMax));
            Assert.Equal(50, RQAttributes.GetPower(enemy).Current);
        }
        Assert.Equal("Started", _game.Passed[^1]);
    }
}

/// <summary>The attributes that a level may scale, each at 100.</summary>
public sealed class ProbeEnemyManifest : MBDataSetManifest
{
    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        // The array cast gives the list its type, so that keys of different attributes can be read
        // alike by their ID. Each key gets a data set of its own, so scaling one attribute leaves
        // the others as they are.
        foreach (
            var key in (GenericKey[])
                [
                    RQAttributes.HealthAttribute,
                    RQAttributes.PowerAttribute,
                    RQAttributes.CooldownMultiplier,
                    RQAttributes.ProjectileSpeedMultiplier,
                    RQAttributes.AimingSpeedMultiplier,
                ]
        )
            InstallDictionaryDataElement(main, key.ID, new OrdynNumericAttributeDataSet(100, 100, 0));
    }
}
