using System.Reflection;
using System.Runtime.CompilerServices;
using Game;

namespace Tests;

public sealed class LevelRoundTests
{
    private const string Empty = """ "Basics": { "from": "Levels/Basics" } """;

    private readonly GameRun _game = new GameRun(Empty, Empty, Empty).Start().RunUntil("Started");

    [Fact]
    public void Three_hundred_levels_pass_through_every_phase_and_leave_nothing_behind()
    {
        var before = (Objects: 0, Routines: 0, Subscriptions: 0, Memory: 0L);
        WeakReference level = new(null);
        _game.Passed.Clear();
        for (var played = 1; played <= 300; played++)
        {
            Assert.Equal("Levels/Test" + (played - 1) % 3, Scenes.Active.Name);
            Assert.Equal(played, GameRun.Progress("LevelNumber"));
            if (played == 50)
                before = Count();
            level = Win();
            _game.RunUntil("Started");
            Assert.Equal([.. GameRun.Phases[5..], .. GameRun.Phases[..5]], _game.Passed);
            _game.Passed.Clear();
        }
        var after = Count();
        Assert.Equal(before with { Memory = 0 }, after with { Memory = 0 });
        Assert.InRange(after.Memory - before.Memory, long.MinValue, 1 << 20);
        Assert.False(level.IsAlive);
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void A_level_is_neither_skipped_nor_ended_by_asking_twice()
    {
        GameRun.Raise("LevelLoop/Won");
        GameRun.Raise("LevelLoop/Lost");
        GameRun.Raise("LevelLoop/NextLevel");
        _game.RunUntil("Started");
        GameRun.Run(seconds: 6);
        Assert.Equal(2, GameRun.Progress("LevelNumber"));
        Assert.Equal("Started", _game.Passed[^1]);
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void A_lost_level_comes_again_and_so_does_a_restarted_one()
    {
        GameRun.Raise("LevelLoop/Lost");
        GameRun.Run(seconds: 3);
        Assert.Equal("Ended", _game.Passed[^1]);
        Assert.True(GameModeStatusProvider.IsOutcomeLose);
        _game.RunUntil("Started");
        Assert.Equal((1, 2), (GameRun.Progress("LevelNumber"), GameRun.Progress("Attempts")));
        GameRun.Raise("LevelLoop/Restart");
        _game.RunUntil("Started");
        GameRun.Run(seconds: 6);
        Assert.Equal((1, 3), (GameRun.Progress("LevelNumber"), GameRun.Progress("Attempts")));
        Assert.Equal("Started", _game.Passed[^1]);
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void A_paused_run_goes_on_and_a_stopped_one_can_be_taken_up_again()
    {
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
        GameRun.Raise("LevelLoop/Won");
        Assert.Equal("Paused", Scenes.FindComponents<GameModePhaseState>().Single(phase => phase.IsRunning).Name);
        GameRun.Raise("GameMode/RequestUnpause");
        Assert.Equal("Ended", _game.Passed[^1]);
        Assert.True(GameModeStatusProvider.IsOutcomeWin);
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void Every_shipped_level_can_be_won_by_reaching_its_end_and_the_first_follows_the_last()
    {
        var game = new GameRun().Start().RunUntil("Started");
        var levels = Resources.Load<LevelListConfig>("Levels/List")!.LevelScenes;
        foreach (var level in levels)
        {
            Assert.Equal(level, Scenes.Active.Name);
            GameRun.Run(seconds: 1);
            RQMainGroups.Player.GetDataSet<OrdynMovementDataSet>().Rigidbody.Position = RQMainGroups
                .LevelFlowData
                .EndAreaTrigger!
                .Transform
                .Position;
            game.RunUntil("Started");
        }
        Assert.Equal(levels[0], Scenes.Active.Name);
        Assert.Empty(Log.Errors);
    }

    /// <summary>In a call of its own, so that nothing here holds the level.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Win()
    {
        GameRun.Raise("LevelLoop/Won");
        return new WeakReference(Scenes.Active.Roots[0]);
    }

    private static (int Objects, int Routines, int Subscriptions, long Memory) Count() =>
        (
            Scenes.FindComponents<Transform>(includeInactive: true).Count,
            RoutineRunner.Count,
            Resources.LoadAll<EventSignalContainer>("").Sum(CountHandlers),
            GC.GetTotalMemory(forceFullCollection: true)
        );

    private static int CountHandlers(EventSignalContainer channel)
    {
        const BindingFlags Hidden = BindingFlags.Instance | BindingFlags.NonPublic;
        var signal = typeof(EventSignalContainer).GetProperty("Signal", Hidden)!.GetValue(channel)!;
        return ((CallbackList<Action>)signal.GetType().GetField("Callbacks", Hidden)!.GetValue(signal)!).Count;
    }
}
