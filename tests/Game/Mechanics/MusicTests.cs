namespace Tests;

public sealed class MusicTests : FightTest
{
    [Theory]
    [InlineData("Levels/Frame", "Street")]
    [InlineData("Levels/Kinds/GroupBoss", "Boss")]
    public void Music_depends_on_the_level_tag_and_fades_in_and_out_with_play(string kind, string music)
    {
        Kind = kind;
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
}
