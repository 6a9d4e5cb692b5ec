using Game;
using Tests.Play;

namespace Tests;

/// <summary>The game as it ships, on flat levels supplied by the test, with no input except the test's own.</summary>
public abstract class ScreenTest : FightTest
{
    private const int LevelCount = 45;

    protected ScreenTest() => TestFiles.Forget();

    /// <summary>The scene of a level by its number.</summary>
    protected Func<int, string> SceneOf { get; set; } = _ => Scene();

    protected static int Coins => Count("Inventory/Coin");

    protected static int Gems => Count("Inventory/Gem");

    protected static int LevelNumber => GameRun.Progress("LevelNumber");

    /// <summary>The names of the saved deck's cards.</summary>
    protected static string[] Deck => [.. SavedDeck.Select(key => key.Split(',', '=')[1])];

    protected static List<string> SavedDeck =>
        GameRun.Variable<ListstringCVK, List<string>>("PlayerChoices/Deck", "PlayerChoices/Blackboard").Value;

    protected static bool IsRunning =>
        GameModeStatusProvider.IsGameModeRunning
        && Level is { IsPlaying: true }
        && Time.Delta > 0
        && Time.Scale == 1
        && Joystick.Current is { } stick
        && Focus.IsReachable(stick);

    /// <param name="changes">Entries for the frame's "children", each followed by a comma.</param>
    protected static string Scene(string objects = "", string frame = "Frame", string changes = "") =>
        $$"""
            { "scene": {
                "Frame": { "from": "Levels/{{frame}}", "children": { {{changes}} "End": { "at": [0, 0, 60] } } },
                {{objects}}{{(objects.Length > 0 ? "," : "")}}
                "Ground": { "from": "Levels/Props/Ground", "at": [0, -1, 25], "scale": [40, 2, 80] }
            } }
            """;

    protected static string Offer(string kind, string card) =>
        $$""" "Offer": { "from": "Offers/{{kind}}", "components": { "CardBinding": { "_card": "Cards/{{card}}" } } }""";

    protected static ItemKeyProvider Item(string path) => Resources.Load<ItemKeyProvider>(path)!;

    protected static int Count(string item) => DefaultPlayerInventory.GetItemCount(Item(item));

    protected static void Give(string item, int count = 1) => DefaultPlayerInventory.AddItem(Item(item), count);

    /// <summary>Starts the game and waits on the start page. A running game is killed first, without saving.</summary>
    /// <param name="level">Replaces the saved level number.</param>
    /// <param name="ownLevels">False for the shipped levels.</param>
    protected void Launch(int? level = null, bool ownLevels = true)
    {
        TestFiles.KillGame();
        var numbers = Enumerable.Range(1, LevelCount).ToArray();
        if (ownLevels)
        {
            foreach (var number in numbers)
                Resources.AddText($"Levels/Test{number}", SceneOf(number));
            var names = string.Join(", ", numbers.Select(number => $"\"Levels/Test{number}\""));
            Resources.AddText(
                "Levels/List",
                $$"""{ "asset": { "type": "LevelListConfig", "_levelScenes": [{{names}}] } }"""
            );
        }
        if (level is { } first)
            GameRun.Channel("Application/DataLoaded").Register(() => Shortcut.SetLevel(first));
        GameRun.Open();
        RunUntil(() => Shows("Play"), 20);
        // Wait for the fade to end and the ads to load.
        Run(1);
        Assert.Empty(Resources.Errors);
    }

    protected static void Play()
    {
        Click("Play");
        RunUntil(() => IsRunning);
    }

    protected static void Win()
    {
        Mind.MovementTransform.Position = Level.EndAreaTrigger!.Transform.Position;
        RunUntil(() => GameModeStatusProvider.IsGameModeEnded);
    }

    protected static void KnockOut()
    {
        Health(Mind).Current = 0;
        RunUntil(() => Shows("Again"));
    }

    /// <summary>The buttons that a player could press now.</summary>
    protected static List<Button> Pressable() =>
        Scenes.FindComponents<Button>().FindAll(button => button.IsInteractable && Focus.IsReachable(button));

    /// <param name="path">The end of the button's path, such as "Sheet/Next".</param>
    protected static bool Shows(string path) =>
        Pressable().Exists(button => PathOf(button.Transform).EndsWith("/" + path));

    /// <summary>Waits for the button to show and settle, and clicks it with the mouse.</summary>
    protected static void Click(string path)
    {
        RunUntil(() => Shows(path), text: path);
        Run(0.5f);
        var button = Pressable().Single(button => PathOf(button.Transform).EndsWith("/" + path));
        Clock.Click(button.Transform.Position);
    }

    protected static void EndVideo(AdEnding ending = AdEnding.Watched)
    {
        RunUntil(() => Advertisement.Current is not null);
        Advertisement.Current!.End(ending);
        Run(0.1f);
    }

    protected static void Press(PadButton button)
    {
        foreach (var isDown in (bool[])[true, false])
        {
            Input.Set(button, isDown);
            Runtime.Frame(Frame);
        }
    }

    protected static string PathOf(Transform node) =>
        (node.Parent is { } parent ? PathOf(parent) : "") + "/" + node.Name;
}
