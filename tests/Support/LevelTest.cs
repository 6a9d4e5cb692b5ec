namespace Tests;

/// <summary>Begins when a level of the test's own has started in the game as it ships.</summary>
public abstract class LevelTest : EngineTest
{
    protected const float Frame = 1 / 60f;

    /// <param name="objects">What stands in the level, beside what every level has.</param>
    protected LevelTest(string objects)
    {
        new GameRun(objects).Start().RunUntil("Started");
        Run(0.1f);
        Assert.Empty(Resources.Errors);
    }

    protected static EventSignalContainer Channel(string path) => GameRun.Channel(path);

    protected static void Run(float seconds) => Clock.Run(seconds, Frame);
}
