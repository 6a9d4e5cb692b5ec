namespace Tests;

/// <summary>Starts each test in a running level of its own, inside the game as it ships.</summary>
public abstract class LevelTest : EngineTest
{
    protected const float Frame = 1 / 60f;

    /// <summary>Starts the game and runs until the level has started.</summary>
    /// <param name="objects">The level's scene entries, in addition to the basics.</param>
    protected LevelTest(string objects)
    {
        new GameRun(objects).Start().RunUntil("Started");
        Run(0.1f);
        Assert.Empty(Resources.Errors);
    }

    protected static EventSignalContainer Channel(string path) => GameRun.Channel(path);

    protected static void Run(float seconds) => Clock.Run(seconds, Frame);
}
