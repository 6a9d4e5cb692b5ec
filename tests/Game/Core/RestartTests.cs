namespace Tests;

public sealed class RestartTests : MenuTest
{
    [Fact]
    public void A_level_that_is_being_won_can_no_longer_be_restarted()
    {
        Launch();
        Play();
        Mind.MovementTransform.Position = Level.EndAreaTrigger!.Transform.Position;
        RunUntil(() => Level.IsEnding);
        // The win follows 0.5 s after the door, before a restart would have unloaded the level.
        Run(0.45f);
        Restart();
        Click("Next");
        Play();
        Run(2);
        Assert.Equal((2, true), (LevelNumber, IsRunning));
    }

    [Theory]
    [InlineData(Key.R)]
    [InlineData(Key.C)]
    [InlineData(Key.B)]
    public void No_key_of_the_start_page_reacts_while_a_restarted_level_starts_by_itself(Key key)
    {
        Begin(8);
        Play();
        GameRun.Channel("GameMode/Greeted").Register(() => Input.Set(key, true));
        Restart();
        RunUntil(() => IsRunning);
        Run(2);
        Assert.True(IsRunning);
    }

    private static void Restart()
    {
        Clock.Press(Key.Escape);
        Click("Restart");
    }
}
