/*
 * Checks behaviours that live at application level: waiting for preparation flags, level counters,
 * the review request, the intro and the loading bar. Most tests add their channels or services,
 * start a GameRun with an extra object in its scene, run until "Started", then raise a channel or
 * set a blackboard variable and read the result. Kept wraps a component in an object with
 * KeptProbe so that it survives scene loads. The intro test drives the scenes directly and does
 * not start the run.
 */
using Game;

namespace Tests;

public sealed class ApplicationBehaviourTests : EngineTest
{
    private readonly GameRun _game;

    /// <summary>
    /// Creating the run does not start it, so a test can still add channels and services that its
    /// objects refer to.
    /// </summary>
    public ApplicationBehaviourTests() => _game = new("", "");

    [Fact]
    public void Application_prepare_waits_until_all_flags_are_true()
    {
        _game.Start(
            """
            "Wait": { "components": { "WaitForBooleansDelegate": {
                "_variableFields": ["LevelLoop/HasCaveShopOffer@LevelLoop/FlagsBlackboard"],
                "_applicationPrepare": "Application/WaitForPreparation"
            } } }
            """
        );
        // Two seconds pass without the run reaching a stage, which shows that the false flag holds
        // it back. Setting the flag afterwards must be enough to let it start.
        GameRun.Run(seconds: 2);
        Assert.Empty(_game.Passed);
        GameRun.Variable<boolCVK, bool>("LevelLoop/HasCaveShopOffer", "LevelLoop/FlagsBlackboard").Value = true;
        _game.RunUntil("Started");
    }

    /// <summary>
    /// The default rule advances on a loss too, while the random one needs a win. The loaded
    /// indexes fit a list of two levels: index 6 wraps to 0, and index 2 is past the end, so the
    /// random rule may load either level and the row gives null.
    /// </summary>
    [Theory]
    [InlineData("DefaultLevelIncrementSAB", "Lose", 0, 1, 1)]
    [InlineData("DefaultLevelIncrementSAB", "Win", 5, 6, 0)]
    [InlineData("RandomIfOutOfLevelsLevelIncrementSAB", "Lose", 0, 0, 0)]
    [InlineData("RandomIfOutOfLevelsLevelIncrementSAB", "Win", 0, 1, 1)]
    [InlineData("RandomIfOutOfLevelsLevelIncrementSAB", "Win", 1, 2, null)]
    public void Level_counters_advance_by_their_increment_rule(
        string rule,
        string outcome,
        int index,
        int next,
        int? loaded
    )
    {
        AddChannel("Test/Increment");
        // Only the random rule gets the outcome fields, since only its result depends on winning.
        var outcomeFields =
            rule[0] == 'R'
                ? """ "_outcome": "GameMode/Outcome@GameMode/Blackboard", "_winKey": "GameMode/Win", """
                : "";
        _game.Start(
            Kept(
                $$"""
                "{{rule}}": {
                    {{outcomeFields}}
                    "_currentAttemptCount": "Progress/Attempts@Progress/Blackboard",
                    "_latestCompletedLevelAttemptCount": "Progress/CompletedLevelAttempts@Progress/Blackboard",
                    "_latestCompletedLevelIndex": "Progress/CompletedLevelIndex@Progress/Blackboard",
                    "_loadedLevelIndex": "Progress/LoadedLevelIndex@Progress/Blackboard",
                    "_levelIndex": "Progress/LevelIndex@Progress/Blackboard",
                    "_levelCount": "Progress/LevelNumber@Progress/Blackboard",
                    "_levelListConfig": "Levels/List",
                    "_overrideLevelIncrementEvent": "Test/Increment"
                }
                """
            )
        );
        _game.RunUntil("Started");
        // Set once the start is over, so that the start cannot change the index before the
        // increment is raised.
        Counter("LevelIndex").Value = index;
        GameRun.Variable<GenericKeyCVK, GenericKey>("GameMode/Outcome", "GameMode/Blackboard").Value =
            Resources.Load<GenericKey>("GameMode/" + outcome);
        GameRun.Raise("Test/Increment");
        Assert.Equal(next, Counter("LevelIndex").Value);
        // A number makes both ends of the range equal and demands that exact index. Null widens it
        // to 0 to 1.
        Assert.InRange(Counter("LoadedLevelIndex").Value, loaded ?? 0, loaded ?? 1);
        // An unchanged level index means another attempt at the same level and counts 1; moving on
        // leaves the count at 0.
        Assert.Equal(next == index ? 1 : 0, Counter("Attempts").Value);
    }

    [Fact]
    public void Review_request_is_retried_until_it_succeeds()
    {
        AddChannel("Test/Ask");
        var store = new ProbeStore();
        // The probe has to be in place before the start, so that the behaviour finds it and not
        // another store.
        Services.Review = store;
        _game.Start(
            Kept(
                """
                "AndroidAskForReviewSAB": {
                    "_isAskedForReview": "LevelLoop/HasAbilityOffer@LevelLoop/FlagsBlackboard",
                    "_askForReviewEvent": "Test/Ask"
                }
                """
            )
        );
        _game.RunUntil("Started");
        // The first ask fails at the request, the second requests and launches, and the third does
        // nothing because the review has been asked for. The pause lets each operation finish
        // before the next ask.
        for (var i = 0; i < 3; i++)
        {
            GameRun.Raise("Test/Ask");
            GameRun.Run(seconds: 0.3f);
        }
        Assert.Equal(["request", "request", "launch info"], store.Calls);
        // Only the failed first request may log an error.
        Assert.Equal(
            ["Review operation failed, RequestReviewInfoObject(), err = ErrorRequestingFlow"],
            ExpectedErrors()
        );
    }

    [Fact]
    public void Intro_plays_only_on_the_first_launch()
    {
        Resources.AddText(
            "Test/Intro",
            """
            { "scene": { "Intro": { "components": {
                "IntroSceneBehaviour": { "_mainSceneName": "Test/Main", "_director": "." },
                "Director": { "_cues": [{ "at": 1, "calls": [{ "on": ".", "call": "LoadMainScene" }] }] }
            } } } }
            """
        );
        Resources.AddText("Test/Main", """{ "scene": {} }""");
        // The names are the scenes expected 0.8 seconds after each launch. The director's cue
        // comes at 1 second, so the first launch is still in the intro then, while the second has
        // already skipped it. At 1.4 seconds both are in the main scene.
        foreach (var launch in (string[])["Test/Intro", "Test/Main"])
        {
            Scenes.Load("Test/Intro");
            GameRun.Run(seconds: 0.8f);
            Assert.Equal(launch, Scenes.Active.Name);
            GameRun.Run(seconds: 0.6f);
            Assert.Equal("Test/Main", Scenes.Active.Name);
        }
    }

    /// <summary>
    /// Halves round to the even number: 12.5 becomes 12 and 37.5 becomes 38.
    /// </summary>
    [Theory]
    [InlineData(0.125f, "% 12")]
    [InlineData(0.375f, "% 38")]
    [InlineData(1, "% 100")]
    public void Loading_bar_shows_the_load_percentage(float loaded, string expected)
    {
        _game.Start().RunUntil("Started");
        GameRun.Variable<floatCVK, float>("LevelLoop/LoadProgress", "Application/Blackboard").Value = loaded;
        // The bar needs a frame to take up the new value before its text is read.
        Runtime.Frame(0.1f);
        var text = Scenes
            .FindComponents<RQFirstLoadingBarEffect>()
            .Single()
            .GetComponentInChildren<Text>(includeInactive: true)!;
        Assert.Equal(expected, text.Value);
    }

    /// <summary>An object that survives scene changes, like the application root.</summary>
    private static string Kept(string component) =>
        $$""" "Kept": { "components": { "KeptProbe": {}, {{component}} } } """;

    private static IVariable<int> Counter(string name) =>
        GameRun.Variable<intCVK, int>("Progress/" + name, "Progress/Blackboard");

    /// <summary>
    /// Defines a channel in memory under the given path, so that both the JSON fields and Raise can
    /// refer to it.
    /// </summary>
    private static void AddChannel(string path) => Resources.AddText(path, """{ "asset": "EventSignalContainer" }""");

    private sealed class ProbeStore : IStoreReview
    {
        public List<string> Calls { get; } = [];

        /// <summary>
        /// The call is recorded before the count is tested, so the first request sees 1 and fails,
        /// and later ones succeed. "info" is handed on to LaunchFlow, which gives the "launch info"
        /// entry.
        /// </summary>
        public ReviewOperation RequestFlow()
        {
            Calls.Add("request");
            return new ReviewOperation().Finish(
                Calls.Count == 1 ? ReviewErrorCode.ErrorRequestingFlow : ReviewErrorCode.NoError,
                "info"
            );
        }

        public ReviewOperation LaunchFlow(object? reviewInfo)
        {
            Calls.Add("launch " + reviewInfo);
            return new ReviewOperation().Finish(ReviewErrorCode.NoError);
        }
    }
}

/// <summary>Keeps its object through scene changes.</summary>
public sealed class KeptProbe : Component
{
    /// <summary>
    /// Marks the object at creation, before a scene change could remove it.
    /// </summary>
    protected override void WhenCreated()
    {
        base.WhenCreated();
        Scenes.Keep(SceneObject);
    }
}
