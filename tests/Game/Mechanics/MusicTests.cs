/*
 * Checks which track a level plays and how it starts and stops. The first test adds a Jukebox
 * object to a single level and follows its volume through the start and end of play. The second
 * wins its way through three levels in one game and records each start of the Music source.
 */
namespace Tests;

public sealed class MusicTests : FightTest
{
    [Theory]
    [InlineData("Levels/Frame", "Street")]
    [InlineData("Levels/Kinds/GroupBoss", "Boss")]
    public void Music_depends_on_the_level_tag_and_fades_in_and_out_with_play(string kind, string music)
    {
        Kind = kind;
        // The source starts at volume 0, so a value below 1 right after Begin and exactly 1 after
        // 1.1 s shows the one-second fade.
        Begin(
            Person("GroupBoss", 0, 55),
            """
            "Jukebox": { "components": {
                "AudioSource": { "_volume": 0, "_loops": true },
                "BackgroundMusicHandling": {
                    "_groupBossLevelKey": "Levels/Tags/GroupBossLevel", "_audioSource": ".", "_fadeDuration": 1,
                    "_normalLevelMusic": "Sounds/Music/Street", "_bossLevelMusic": "Sounds/Music/Boss"
                }
            } }
            """
        );
        var source = Scenes.FindComponents<AudioSource>().Single(found => found.Name == "Jukebox");
        Assert.Same(Resources.Load<AudioClip>("Sounds/Music/" + music), source.Clip);
        Assert.True(source.IsPlaying && source.Volume < 1);

        Run(1.1f);
        Assert.Equal(1, source.Volume);
        EndLevel();
        RunUntil(() => source.Volume == 0, 3);
    }

    [Fact]
    public void Each_level_plays_only_its_own_track_and_one_that_already_plays_goes_on()
    {
        var game = new GameRun();
        string[] levels = ["Levels/Chase1", "Levels/Chase2", "Levels/Street"];
        foreach (var level in levels)
            Resources.AddText(
                level,
                $$"""{ "scene": { "Frame": { "from": "Levels/{{(level == levels[2] ? "Frame" : "Kinds/Chase")}}" } } }"""
            );
        GameRun.List(levels);
        game.Start();
        // The highest possible time makes the first playing track count as a start.
        var (started, time) = (new List<string>(), float.MaxValue);
        foreach (var level in levels)
        {
            game.Passed.Clear();
            RunUntil(() =>
            {
                Listen();
                return game.Passed.Contains("Started");
            });
            Assert.Equal(level, Scenes.Active.Name);
            Raise("LevelLoop/Won");
        }
        // Both chase levels share a track, which must play on across the change and so appears
        // once.
        Assert.Equal(["Boss", "Street"], started);

        void Listen()
        {
            if (
                Scenes.FindComponents<AudioSource>().Find(found => found.Name == "Music")
                is not { IsPlaying: true } music
            )
                return;
            // Playback time that falls back means a track began anew; a looping clip that wraps
            // round would count as well.
            if (music.Time < time)
                started.Add(music.Clip!.Name);
            time = music.Time;
        }
    }
}
