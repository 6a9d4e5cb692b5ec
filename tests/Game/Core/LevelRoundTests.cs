/*
 * Drives whole runs through the signal channels and checks the way from one level to the next: the
 * order of phases, the level and attempt numbers, what stays in memory, and what repeated, late or
 * paused requests do. RunUntil advances a GameRun to a named phase, and its Passed list collects
 * the phases on the way, which tests clear before a stretch they want to compare. The memory tests
 * keep hold of an old level only through weak references, made in methods of their own.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Game;

namespace Tests;

public sealed class LevelRoundTests : EngineTest
{
    [Fact]
    public void Three_hundred_levels_pass_through_every_phase_and_leave_nothing_behind()
    {
        var game = new GameRun();
        var levels = ListEmptyLevels();
        game.Start().RunUntil("Started");
        var before = (Objects: 0, Routines: 0, Subscriptions: 0, Memory: 0L);
        WeakReference level = new(null);
        // With the rocket built, no level ends in the cave.
        foreach (var piece in RocketShopHandler.Instance!._unpurchasedItems.Values)
            DefaultPlayerInventory.AddItem(piece.ItemKey, 1);
        GameRun.Raise("Cave/Refresh");
        game.Passed.Clear();
        for (var won = 0; won < 300; won++)
        {
            // The baseline is taken after 51 wins, when one-time loading is long over. Both 51 and
            // 300 are multiples of 3, so the two counts see the same one of the three levels.
            if (won == 51)
                before = Count();
            Assert.Equal(levels[won % levels.Length], Scenes.Active.Name);
            Assert.Equal(won + 1, GameRun.Progress("LevelNumber"));
            level = ReachEnd();
            game.RunUntil("Started");
            // Each round begins after Started and ends with it. The expected list therefore starts
            // with the phases behind it, from index 5, and goes on with the first five of the next
            // level.
            Assert.Equal([.. GameRun.Phases[5..], .. GameRun.Phases[..5]], game.Passed);
            game.Passed.Clear();
        }
        var after = Count();
        Assert.Equal(before with { Memory = 0 }, after with { Memory = 0 });
        // Memory is left out of the exact comparison because it varies a little. Over the 249
        // levels in between it may shrink freely but grow by 1 MiB at most.
        Assert.InRange(after.Memory - before.Memory, long.MinValue, 1 << 20);
        // Count has just forced a full collection, so the player of the last finished level is
        // gone unless something still refers to him.
        Assert.False(level.IsAlive);
    }

    /// <summary>A pooled weapon still refers to the enemy who last held it.</summary>
    [Fact]
    public void Pooled_weapon_does_not_keep_a_finished_level_in_memory()
    {
        var game = new GameRun();
        Resources.AddText(
            "Levels/Guarded",
            """
            { "scene": {
                "Frame": { "from": "Levels/Frame", "children": { "End": { "at": [0, 0, 58] } } },
                "Lane": { "from": "Levels/Props/Lane" },
                "Gunner": { "from": "People/Gunner", "at": [0, 0, 50] }
            } }
            """
        );
        // With a single level in the list, winning loads the same scene again, with a new gunner
        // who needs a weapon.
        GameRun.List("Levels/Guarded");
        game.Start().RunUntil("Started");
        var level = ReferToFlow();
        GameRun.Raise("LevelLoop/Won");
        game.RunUntil("Started");
        // A weak reference stays alive until a collection runs, so the check would fail without
        // this.
        GC.Collect();
        Assert.False(level.IsAlive);
    }

    [Fact]
    public void Duplicate_requests_neither_skip_nor_end_a_level()
    {
        var game = new GameRun("", "").Start().RunUntil("Started");
        GameRun.Raise("LevelLoop/Won");
        // The win has already decided the level, so the loss must not count. Of the two requests
        // for the next level just one may take effect, which leaves the level number at 2 and not
        // 3.
        GameRun.Raise("LevelLoop/Lost");
        GameRun.Raise("LevelLoop/NextLevel");
        GameRun.Raise("LevelLoop/NextLevel");
        game.RunUntil("Started");
        game.Passed.Clear();
        // This request comes while a level is being played. Six seconds are time enough for a
        // wrongly accepted one to show up as a passed phase.
        GameRun.Raise("LevelLoop/Continue");
        GameRun.Run(seconds: 6);
        Assert.Equal(2, GameRun.Progress("LevelNumber"));
        Assert.Empty(game.Passed);
    }

    [Fact]
    public void Lost_or_restarted_level_is_reloaded()
    {
        var game = new GameRun("", "").Start().RunUntil("Started");
        GameRun.Raise("LevelLoop/Lost");
        GameRun.Run(seconds: 0.5f);
        Assert.Equal("Ended", game.Passed[^1]);
        Assert.True(GameModeStatusProvider.IsOutcomeLose);
        game.RunUntil("Started");
        // Reloading keeps the level at 1 and adds one attempt. The restart below adds the third in
        // the same way.
        Assert.Equal((1, 2), (GameRun.Progress("LevelNumber"), GameRun.Progress("Attempts")));
        GameRun.Raise("LevelLoop/Restart");
        game.RunUntil("Started");
        GameRun.Run(seconds: 6);
        Assert.Equal((1, 3), (GameRun.Progress("LevelNumber"), GameRun.Progress("Attempts")));
        Assert.Equal("Started", game.Passed[^1]);
    }

    [Theory]
    [InlineData("LevelLoop/Lost")]
    [InlineData("LevelLoop/Restart")]
    public void Level_is_covered_completely_before_its_characters_stop(string channel)
    {
        var game = new GameRun("").Start().RunUntil("Started");
        var fade = Scenes.FindComponents<CanvasGroup>().Single(group => group.Name == "Fade");
        var alpha = 0f;
        // The opacity is read at the very moment the characters are asked to stop. It starts at 0,
        // so the test also fails if the request never comes.
        GameRun.Channel("GameMode/RequestFinalize").Register(() => alpha = fade.Alpha);
        GameRun.Raise(channel);
        game.RunUntil("Finalized");
        Assert.Equal(1, alpha);
    }

    [Fact]
    public void Key_held_during_a_reload_moves_the_mind_after_the_fade_in()
    {
        TestFiles.Forget();
        ListEmptyLevels();
        var starts = new List<float>();
        GameRun
            .Channel("GameMode/Started")
            .Register(() => starts.Add(Canvas.All[^1].GetComponent<CanvasGroup>()!.Alpha));
        GameRun.Open();
        Input.Set(Key.W, true);
        GameRun.Run(seconds: 5);
        GameRun.Raise("LevelLoop/Lost");
        GameRun.Run(seconds: 10);
        // W is held from before the first start until after the reload. Both starts must still
        // come, each when the last canvas has faded to 0.
        Assert.Equal([0, 0], starts);
    }

    [Fact]
    public void Quitting_on_the_win_panel_keeps_the_win()
    {
        new GameRun("", "").Start().RunUntil("Started");
        GameRun.Raise("LevelLoop/Won");
        // The game quits before the next level is asked for. Reset and Open then act as a new
        // launch, so level 2 can only come from what was saved.
        Runtime.Quit();
        Runtime.Reset();
        GameRun.Open();
        GameRun.Run(seconds: 3);
        Assert.Equal(2, GameRun.Progress("LevelNumber"));
    }

    [Fact]
    public void Paused_run_resumes_and_stopped_run_continues()
    {
        var game = new GameRun("", "").Start().RunUntil("Started");
        GameModeRequestProvider.RequestGameModeStop();
        Assert.Equal(
            (false, true),
            (GameModeStatusProvider.IsGameModeRunning, GameModeStatusProvider.IsGameModeStopped)
        );
        GameModeRequestProvider.RequestGameModeContinue();
        Assert.Equal(
            (true, false),
            (GameModeStatusProvider.IsGameModeRunning, GameModeStatusProvider.IsGameModeStopped)
        );
        GameRun.Raise("GameMode/RequestPause");
        // A win during the pause is neither carried out nor dropped: the paused phase goes on, and
        // unpausing ends the level at once, without a frame in between.
        GameRun.Raise("LevelLoop/Won");
        Assert.Equal("Paused", Scenes.FindComponents<GameModePhaseState>().Single(phase => phase.IsRunning).Name);
        GameRun.Raise("GameMode/RequestUnpause");
        Assert.Equal("Ended", game.Passed[^1]);
        Assert.True(GameModeStatusProvider.IsOutcomeWin);
    }

    /// <summary>Three levels with the whole frame, ground and a door, which load quickly.</summary>
    private static string[] ListEmptyLevels()
    {
        string[] levels = ["Levels/Empty1", "Levels/Empty2", "Levels/Empty3"];
        // The three scenes are identical, so only their names tell which one is active.
        foreach (var level in levels)
            Resources.AddText(
                level,
                """
                { "scene": {
                    "Frame": { "from": "Levels/Frame", "children": { "End": { "at": [0, 0, 58] } } },
                    "Lane": { "from": "Levels/Props/Lane" }
                } }
                """
            );
        GameRun.List(levels);
        return levels;
    }

    /// <summary>A separate method, so that no local keeps the level alive.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference ReachEnd()
    {
        GameRun.Run(seconds: 0.3f);
        var player = RQMainGroups.Player.GetDataSet<OrdynMovementDataSet>();
        // The player is put into the end area so that the level is won by its own trigger and not
        // by a raised channel.
        player.Rigidbody.Position = RQMainGroups.LevelFlowData.EndAreaTrigger!.Transform.Position;
        return new WeakReference(RQMainGroups.Player);
    }

    /// <summary>
    /// Kept out of line like ReachEnd, since a temporary in the caller's frame could keep the flow
    /// alive through the collection.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference ReferToFlow() => new(RQMainGroups.LevelFlow);

    /// <summary>
    /// Inactive objects are included, so that hidden leftovers show up as well. Handlers are summed
    /// over all the signal assets, because these outlive a level and would collect what it fails to
    /// unregister.
    /// </summary>
    private static (int Objects, int Routines, int Subscriptions, long Memory) Count() =>
        (
            Scenes.FindComponents<Transform>(includeInactive: true).Count,
            RoutineRunner.Count,
            Resources.LoadAll<EventSignalContainer>("").Sum(CountHandlers),
            GC.GetTotalMemory(forceFullCollection: true)
        );

    private static int CountHandlers(EventSignalContainer channel)
    {
        // Signal and Callbacks are found by name, so renaming either compiles but makes this
        // method throw when it runs.
        const BindingFlags Hidden = BindingFlags.Instance | BindingFlags.NonPublic;
        var signal = typeof(EventSignalContainer).GetProperty("Signal", Hidden)!.GetValue(channel)!;
        return ((CallbackList<Action>)signal.GetType().GetField("Callbacks", Hidden)!.GetValue(signal)!).Count;
    }
}
