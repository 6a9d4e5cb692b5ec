using System.Reflection;
using System.Runtime.CompilerServices;
using Game;

namespace Tests;

/// <summary>Boots the application as it ships and plays levels that hold next to nothing.</summary>
public sealed class LevelRoundTests
{
    private const int LevelCount = 3;

    private static readonly string[] Phases =
    [
        "Injected",
        "Prepared",
        "Greeted",
        "EnteredRunning",
        "Started",
        "ExitedRunning",
        "Stopped",
        "Ending",
        "Ended",
        "Finalized",
    ];

    private readonly List<string> _passed = [];

    public LevelRoundTests()
    {
        Runtime.Reset();
        TestFiles.Forget();
        for (var i = 0; i < LevelCount; i++)
            Resources.AddText($"Levels/Empty{i}", """{ "scene": { "Basics": { "from": "Levels/Basics" } } }""");
        var levels = string.Join(", ", Enumerable.Range(0, LevelCount).Select(i => $"\"Levels/Empty{i}\""));
        Resources.AddText(
            "Levels/List",
            $$"""{ "asset": { "type": "LevelListConfig", "_levelScenes": [{{levels}}] } }"""
        );
        RuntimeInitializer.Initialize();
        Scenes.Load("Start");
        foreach (var phase in Phases)
            Channel("GameMode/" + phase).Register(() => _passed.Add(phase));
        RunUntil("Started");
    }

    [Fact]
    public void Three_hundred_levels_pass_through_every_phase_and_leave_nothing_behind()
    {
        var before = (Objects: 0, Routines: 0, Subscriptions: 0, Memory: 0L);
        WeakReference level = new(null);
        for (var played = 1; played <= 300; played++)
        {
            Assert.Equal("Levels/Empty" + (played - 1) % LevelCount, Scenes.Active.Name);
            Assert.Equal(played, Progress("LevelNumber"));
            if (played == 50)
                before = Count();
            if (played == 300)
                Assert.InRange(Count().Memory - before.Memory, long.MinValue, 1 << 20);
            if (played == 300)
                Assert.Equal(before with { Memory = 0 }, Count() with { Memory = 0 });
            level = Win();
            Assert.Equal(Phases, _passed);
            _passed.Clear();
            RunUntil("Started");
        }
        GC.Collect();
        Assert.False(level.IsAlive);
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void A_level_is_neither_skipped_nor_ended_by_asking_twice()
    {
        Channel("LevelLoop/Won").Raise();
        Channel("LevelLoop/Lost").Raise();
        Channel("LevelLoop/NextLevel").Raise();
        RunUntil("Started");
        Run(seconds: 6);
        Assert.Equal(2, Progress("LevelNumber"));
        Assert.Equal("Started", _passed[^1]);
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void A_lost_level_comes_again_and_so_does_a_restarted_one()
    {
        Channel("LevelLoop/Lost").Raise();
        Run(seconds: 3);
        Assert.Equal("Ended", _passed[^1]);
        Assert.True(GameModeStatusProvider.IsOutcomeLose);
        RunUntil("Started");
        Assert.Equal((1, 2), (Progress("LevelNumber"), Progress("Attempts")));
        Channel("LevelLoop/Restart").Raise();
        RunUntil("Started");
        Run(seconds: 6);
        Assert.Equal((1, 3), (Progress("LevelNumber"), Progress("Attempts")));
        Assert.Equal("Started", _passed[^1]);
        Assert.Empty(Log.Errors);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference Win()
    {
        var level = new WeakReference(Scenes.Active.Roots[0]);
        Channel("LevelLoop/Won").Raise();
        RunUntil("Finalized");
        return level;
    }

    private void RunUntil(string phase)
    {
        var passed = _passed.Count;
        for (var frame = 0; frame < 500; frame++)
        {
            Runtime.Frame(0.1f);
            if (_passed.Count > passed && _passed[^1] == phase)
                return;
        }
        Assert.Fail($"{phase} never came, only {string.Join(", ", _passed)}\n{string.Join('\n', Log.Errors)}");
    }

    private static void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 0.1f)
            Runtime.Frame(0.1f);
    }

    private static int Progress(string name) =>
        Resources
            .Load<intCVK>("Progress/" + name)!
            .GetGlobal(Resources.Load<BlackboardKey>("Progress/Blackboard")!)!
            .Value;

    private static EventSignalContainer Channel(string path) => Resources.Load<EventSignalContainer>(path)!;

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
