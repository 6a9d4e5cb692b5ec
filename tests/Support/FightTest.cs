using System.Globalization;
using System.Runtime.CompilerServices;
using Game;

namespace Tests;

/// <summary>Fights on real content: a flat level with the mind at the origin, the exit at z = 60, and the people that a test places.</summary>
public abstract class FightTest : EngineTest
{
    protected const float Frame = 1 / 60f;

    /// <summary>
    /// The level frame template for the next <see cref="Begin"/>, such as one of <c>Levels/Kinds</c>.
    /// </summary>
    protected string Kind { get; set; } = "Levels/Frame";

    /// <summary>Changes to the frame for the next <see cref="Begin"/>, as entries of its "children".</summary>
    protected string FrameChanges { get; set; } = "";

    /// <summary>Whether taking a host stops time for the choice of a card; otherwise hosts keep their own ability.</summary>
    protected bool OffersChoice { get; set; }

    protected static IMainBehaviour Mind => RQMainGroups.Player;

    protected static RQPlayerDataSet Player => Mind.GetDataSet<RQPlayerDataSet>();

    protected static LevelFlowDataSet Level => RQMainGroups.LevelFlowData;

    /// <summary>
    /// A scene entry for <c>People/kind</c> that faces -Z; it is named after its kind unless a name is given.
    /// </summary>
    /// <param name="changes">Further entries of the object, such as <c>"components": {...}</c>.</param>
    protected static string Person(string kind, float x, float z, string? name = null, string changes = "") =>
        string.Create(
            CultureInfo.InvariantCulture,
            $$"""
            "{{name ?? kind}}": { "from": "People/{{kind}}", "at": [{{x}}, 0, {{z}}], "turn": [0, 180, 0]{{WithLeadingComma(
                changes
            )}} }
            """
        );

    /// <summary>Loads the level with these scene entries and runs until play has begun.</summary>
    protected void Begin(params string[] objects)
    {
        var run = new GameRun("");
        Resources.AddText(
            "Levels/Test0",
            $$"""
            { "scene": {
                "Frame": { "from": "{{Kind}}", "children": { "End": { "at": [0, 0, 60] }{{WithLeadingComma(FrameChanges)}} } },
                "Ground": { "from": "Levels/Props/Ground", "at": [0, -1, 25], "scale": [40, 2, 80] }{{WithLeadingComma(
                string.Join(", ", objects)
            )}}
            } }
            """
        );
        if (!OffersChoice)
            GameRun
                .Channel("GameMode/Greeted")
                .Register(() => Authored.With(Level, "_chooseAbilityEvent", new EventSignalContainer()));
        run.Start();
        RunUntil(() => run.Passed.Contains("Started") && Level.IsPlaying);
        Assert.Empty(Resources.Errors);
    }

    /// <summary>By the name in the scene, which must not end in a digit: a main appends a number to it.</summary>
    protected static IMainBehaviour Find(string name) =>
        Scenes
            .FindComponents<RQMain>(includeInactive: true)
            .Single(main => main.Name.AsSpan().TrimEnd("0123456789").SequenceEqual(name));

    /// <summary>Makes the person the host without the flight, from any distance.</summary>
    protected static IMainBehaviour Take(string name)
    {
        var host = Find(name);
        Mind.GetDataSet<CharacterDataSet>().Collider!.Enabled = false;
        Player.BlobParticle!.SceneObject.SetActive(false);
        host.GetDataSet<AgentConditionData>().Occupied = true;
        Player.HostMain = host;
        Mind.MovementTransform.SetParent(host.MovementTransform);
        Clock.Frames(2, Frame);
        return host;
    }

    protected static OrdynNumericAttributeDataSet Health(IMainBehaviour main) => RQAttributes.GetHealth(main);

    protected static bool IsDead(IMainBehaviour main) => main.GetDataSet<OrdynLivingDataSet>().IsDead;

    protected static Vector3 Position(IMainBehaviour main) => main.MovementTransform.Position;

    /// <summary>Holds the stick until the next call: X is right, Z is forward.</summary>
    protected static void Steer(float x, float z) => Input.LeftStick = new Vector2(x, z);

    protected static void Raise(string channel) => GameRun.Raise(channel);

    /// <summary>Ends the game mode without a result. An end request takes effect only after a stop.</summary>
    protected static void EndLevel()
    {
        Raise("GameMode/RequestStop");
        Raise("GameMode/RequestEnd");
        RunUntil(() => !GameModeStatusProvider.IsGameModeRunning, 0.1f);
    }

    protected static void Run(float seconds) => Clock.Run(seconds, Frame);

    /// <summary>Runs until the condition is true, and fails on timeout.</summary>
    protected static void RunUntil(
        Func<bool> condition,
        float seconds = 10,
        [CallerArgumentExpression(nameof(condition))] string text = ""
    )
    {
        for (; !condition(); seconds -= Frame)
        {
            if (seconds <= 0)
                Assert.Fail($"Never happened: {text}\n{string.Join('\n', Log.Errors.Distinct().Take(5))}");
            Runtime.Frame(Frame);
        }
    }

    private static string WithLeadingComma(string entries) => entries.Length > 0 ? ", " + entries : "";
}
