using Game;

namespace Tests;

/// <summary>Runs one level in the game as it ships, and ends when it has started.</summary>
public abstract class LevelTest
{
    protected const float Frame = 1 / 60f;

    /// <param name="objects">What stands in the level, beside what every level has.</param>
    protected LevelTest(string objects)
    {
        Runtime.Reset();
        TestFiles.Forget();
        Resources.AddText("Levels/Only", $$"""{ "scene": { "Basics": { "from": "Levels/Basics" }, {{objects}} } }""");
        Resources.AddText(
            "Levels/List",
            """{ "asset": { "type": "LevelListConfig", "_levelScenes": ["Levels/Only"] } }"""
        );
        RuntimeInitializer.Initialize();
        Scenes.Load("Start");
        var isStarted = false;
        Channel("GameMode/Started").Register(() => isStarted = true);
        for (var frame = 0; frame < 600 && !isStarted; frame++)
            Runtime.Frame(Frame);
        Run(0.1f);
        Assert.True(isStarted);
        Assert.Empty(Resources.Mistakes);
        Assert.Empty(Log.Errors);
    }

    protected static EventSignalContainer Channel(string path) => Resources.Load<EventSignalContainer>(path)!;

    protected static void Run(float seconds)
    {
        for (; seconds > Frame / 2; seconds -= Frame)
            Runtime.Frame(Frame);
    }
}
