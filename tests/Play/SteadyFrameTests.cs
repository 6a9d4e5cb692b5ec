/*
 * Starts each level numbered 1 to 40 in a fresh GameRun and measures memory while StandAndWalk
 * moves the player. The first pass is not measured, so one-time allocations do not count.
 */
namespace Tests.Play;

[Trait("Speed", "Slow")]
public sealed class SteadyFrameTests : EngineTest
{
    /// <summary>Patrols, beams, cars and platforms all run from a level's start, wherever the player is.</summary>
    [Fact]
    public void No_level_allocates_while_the_player_stands_or_walks_at_its_start()
    {
        var allocating = new List<string>();
        foreach (var level in Shortcut.Levels(1, 40))
        {
            var game = new GameRun();
            GameRun.List(level);
            game.Start().RunUntil("Started");
            StandAndWalk();
            if (Memory.AllocatedBy(1, StandAndWalk) is > 0 and var bytes)
                allocating.Add($"{level}: {bytes} bytes");
            // A level that had stopped could allocate nothing and pass unseen.
            Assert.True(Bot.CanSteer, $"{level} stopped running.");
        }
        Assert.Empty(allocating);
    }

    private static void StandAndWalk()
    {
        // Equal legs right and left, 3.6 seconds in all, keep the player near the start.
        for (var leg = 0; leg < 12; leg++)
        {
            Input.LeftStick = leg % 2 == 0 ? Vector2.UnitX : -Vector2.UnitX;
            GameRun.Run(seconds: 0.3f);
        }
        Input.LeftStick = Vector2.Zero;
        GameRun.Run(seconds: 6);
    }
}
