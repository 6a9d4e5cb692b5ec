using System.Diagnostics;
using System.IO;
using Engine.Desktop;
using Game;

namespace Tests;

/// <summary>The whole game as it ships, played by somebody who only sees the level, holds the stick and presses Enter.</summary>
public sealed class PlayTests : EngineTest
{
    private const float Frame = 1 / 60f;
    private const float Longest = 120;

    private readonly IReadOnlyList<string> _levels;
    private readonly HashSet<string> _received = [];
    private int _won;
    private int _lost;
    private float _time;
    private float _began;

    public PlayTests()
    {
        TestFiles.Forget();
        _levels = Resources.Load<LevelListConfig>("Levels/List")!.LevelScenes;
        GameRun.Channel("LevelLoop/KnockedOut").Register(() => _lost++);
        GameRun.Channel("LevelLoop/Won").Register(Win);
        Bot.Join();
    }

    [Fact]
    public void All_levels_are_won_one_after_the_other_without_a_loss_and_can_be_heard()
    {
        Play(rounds: 3);
        Assert.Superset(new HashSet<string>(["LevelStart", "Move1", "Gate", "Door", "Win", "Release"]), _received);
        var music = Assert.Single(Sounds.Voices, voice => voice.Clip.Name == "Street");
        Assert.InRange(music.Time, _time % music.Clip.Length - 1, _time % music.Clip.Length + 1);
    }

    /// <summary>For the long run before a release: "./test -explicit only -method *hundred_times*".</summary>
    [Fact(Explicit = true)]
    public void All_levels_are_won_a_hundred_times_over() => Play(rounds: 100);

    /// <summary>Leaves pictures of the start page, of each level and of a win in the folder "pictures" beside the tests.</summary>
    [Fact(Explicit = true)]
    public void All_levels_are_won_in_the_window()
    {
        Photographer.Join(Path.Combine(AppContext.BaseDirectory, "pictures"));
        GameWindow.Run(new WindowOptions("test") { Seconds = _levels.Count * Longest }, GameRun.Open);
        Assert.Equal((_levels.Count, 0), (_won, _lost));
    }

    private void Win()
    {
        Assert.Equal(_levels[_won++ % _levels.Count], Scenes.Active.Name);
        _began = _time;
        if (_won == _levels.Count)
            Application.Quit();
    }

    private void Play(int rounds)
    {
        var clock = Stopwatch.StartNew();
        GameRun.Open();
        for (; _won < rounds * _levels.Count; _time += Frame)
        {
            Runtime.Frame(Frame);
            foreach (var voice in Sounds.Voices)
                _received.Add(voice.Clip.Name);
            if (_lost > 0 || _time - _began > Longest)
                Assert.Fail($"{Scenes.Active.Name} is not won: {RQMainGroups.Player.MovementTransform.Position}");
        }
        Assert.Empty(Log.Errors);
        Console.WriteLine($"{_won} levels won, {_time / clock.Elapsed.TotalSeconds:0} times faster than they last");
    }
}
