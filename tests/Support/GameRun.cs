namespace Tests;

/// <summary>Runs the application as it ships, with levels supplied by the test.</summary>
internal sealed class GameRun
{
    public static readonly string[] Phases =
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

    /// <summary>Resets the runtime and registers the levels.</summary>
    /// <param name="levels">The scene entries of each level, in addition to the basics; empty uses the shipped
    /// levels.</param>
    public GameRun(params string[] levels)
    {
        Runtime.Reset();
        TestFiles.Forget();
        for (var i = 0; i < levels.Length; i++)
            Resources.AddText(
                $"Levels/Test{i}",
                $$"""{ "scene": { "Basics": { "from": "Levels/Basics" }, {{levels[i]}} } }"""
            );
        if (levels.Length > 0)
            List(levels.Select((_, i) => $"Levels/Test{i}"));
        foreach (var phase in Phases)
            Channel("GameMode/" + phase).Register(() => Passed.Add(phase));
        // Simulates the player's presses: "Next" after a won level, and "Play" when a level waits to start.
        Channel("LevelLoop/Done").Register(() => Raise("LevelLoop/NextLevel"));
        Channel("GameMode/Greeted").Register(PressPlay);
    }

    /// <summary>The phases raised so far.</summary>
    public List<string> Passed { get; } = [];

    public static int Progress(string name) => Variable<intCVK, int>("Progress/" + name, "Progress/Blackboard").Value;

    public static IVariable<T> Variable<TKey, T>(string key, string blackboard)
        where TKey : CustomVariableKey<T> =>
        Resources.Load<TKey>(key)!.GetGlobal(Resources.Load<BlackboardKey>(blackboard)!)!;

    public static EventSignalContainer Channel(string path) => Resources.Load<EventSignalContainer>(path)!;

    public static void Raise(string channel) => Channel(channel).Raise();

    /// <summary>Starts the application.</summary>
    /// <param name="helpers">Scene entries added next to the application root in the first scene.</param>
    public GameRun Start(string helpers = "")
    {
        if (helpers.Length > 0)
            Resources.AddText(
                "Start",
                $$"""{ "scene": { "Application": { "components": { "PreloadSceneProcess": {} } }, {{helpers}} } }"""
            );
        Open();
        return this;
    }

    /// <summary>Opens the start scene, as a normal launch does.</summary>
    public static void Open()
    {
        Game.RuntimeInitializer.Initialize();
        Scenes.Load("Start");
    }

    private static void PressPlay()
    {
        if (!Variable<boolCVK, bool>("GameMode/AutoStart", "GameMode/Blackboard").Value)
            Raise("GameMode/RequestStart");
    }

    public GameRun RunUntil(string phase)
    {
        var passed = Passed.Count;
        for (var frame = 0; frame < 500; frame++)
        {
            Runtime.Frame(0.1f);
            Advertisement.Current?.End(AdEnding.Watched);
            if (Passed.Count > passed && Passed[^1] == phase)
                return this;
        }
        Assert.Fail($"{phase} never came, only {string.Join(", ", Passed)}\n{string.Join('\n', Log.Errors)}");
        return this;
    }

    public static void Run(float seconds) => Clock.Run(seconds, 0.1f);

    /// <summary>Replaces the list of levels; call it before the application starts.</summary>
    public static void List(params IEnumerable<string> scenes)
    {
        var names = string.Join(", ", scenes.Select(scene => $"\"{scene}\""));
        Resources.AddText(
            "Levels/List",
            $$"""{ "asset": { "type": "LevelListConfig", "_levelScenes": [{{names}}] } }"""
        );
    }
}
