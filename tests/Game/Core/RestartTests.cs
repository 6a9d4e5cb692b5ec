/*
 * Checks when a restart is accepted: no longer once a level is being won, but at any moment after
 * a knock-out, and without keys of the start page disturbing the level that follows. Restart goes
 * through the pause menu as a player would. Where the exact frame matters, tests raise the channel
 * directly.
 */
using Game;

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
    [InlineData("Frame")]
    [InlineData("Kinds/Bonus")]
    [InlineData("Kinds/Boss")]
    public void No_frame_of_the_winning_sequence_takes_a_restart_even_if_the_mind_is_knocked_out_meanwhile(string kind)
    {
        // The scene has to be chosen before Launch, which loads it.
        SceneOf = _ => Scene(Person("Boss", 0, 40), kind);
        Launch();
        Play();
        Level.ShouldEndTrigger = true;
        RunUntil(() => Level.IsEnding);
        Health(Mind).Current = 0;

        // Asking again in each frame leaves no gap in which the ending would accept a restart.
        for (var frame = 0; frame < 180; frame++)
        {
            Raise("LevelLoop/Restart");
            Runtime.Frame(Frame);
        }

        Assert.Equal((true, true), (IsDead(Mind), GameModeStatusProvider.IsOutcomeWin));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(30)]
    public void A_restart_after_a_knock_out_starts_the_level_again(int framesLater)
    {
        Launch();
        Play();
        Health(Mind).Current = 0;
        // With 0 frames the restart comes in the same frame as the deadly blow.
        Clock.Frames(framesLater, Frame);

        Raise("LevelLoop/Restart");

        // Without this wait the next one would be satisfied at once by the old level, which is
        // still running.
        RunUntil(() => !GameModeStatusProvider.IsGameModeRunning, 0.2f);
        RunUntil(() => IsRunning);
        // Longer than a knocked-out player has to get up.
        Run(4);
        Assert.True(IsRunning);
    }

    [Theory]
    [InlineData(Key.R)]
    [InlineData(Key.C)]
    [InlineData(Key.B)]
    public void No_key_of_the_start_page_reacts_while_a_restarted_level_starts_by_itself(Key key)
    {
        Begin(8);
        Play();
        // The key goes down as the restarted level greets the player and is never released, so it
        // is held while the level starts.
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
