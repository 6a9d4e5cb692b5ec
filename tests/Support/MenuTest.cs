using System.IO;

namespace Tests;

/// <summary>Begins on the start page of the game as it ships, and works it through real input.</summary>
public abstract class MenuTest : EngineTest
{
    protected static int Coins => Count("Inventory/Coin");

    protected static bool IsPlaying => Game.GameModeStatusProvider.IsGameModeRunning;

    /// <summary>Starts from a save with that level number and those items.</summary>
    protected static void Begin(int level, params (string Item, int Count)[] items)
    {
        TestFiles.Forget();
        Restart();
        GameRun.Variable<intCVK, int>("Progress/LevelIndex", "Progress/Blackboard").Value = level - 1;
        GameRun.Variable<intCVK, int>("Progress/LevelNumber", "Progress/Blackboard").Value = level;
        Flag("Cave/WasEverShown", "Progress").Value = level > 6;
        foreach (var (item, count) in items)
            DefaultPlayerInventory.SetItemCount(Item(item), count);
        GlobalBlackboardKeeper.Get("Progress")!.SaveBlackboardToFile();
        GlobalBlackboardKeeper.Get("Inventory")!.SaveBlackboardToFile();
        Restart();
    }

    /// <summary>As after a crash: nothing is saved on the way out.</summary>
    protected static void Restart()
    {
        var files = Directory.GetFiles(Application.DataPath).ToDictionary(file => file, File.ReadAllBytes);
        Runtime.Reset();
        TestFiles.Forget();
        foreach (var (file, bytes) in files)
            File.WriteAllBytes(file, bytes);
        Resources.AddText(
            "Levels/Empty",
            """{ "scene": { "Frame": { "from": "Levels/Frame", "children": { "End": { "at": [0, 0, 58] } } }, "Lane": { "from": "Gallery/Lane" } } }"""
        );
        Resources.AddText(
            "Levels/List",
            """{ "asset": { "type": "LevelListConfig", "_levelScenes": ["Levels/Empty"] } }"""
        );
        GameRun.Open();
        GameRun.Run(3);
        Assert.Empty(Resources.Errors);
    }

    protected static ItemKeyProvider Item(string path) => Resources.Load<ItemKeyProvider>(path)!;

    protected static int Count(string item) => DefaultPlayerInventory.GetItemCount(Item(item));

    protected static IVariable<bool> Flag(string key, string owner) =>
        GameRun.Variable<boolCVK, bool>(key, owner + "/Blackboard");

    /// <summary>The active controls that nothing covers and whose path ends as given, in scene order.</summary>
    protected static List<Component> Reachable(string pathEnd) =>
        [
            .. Scenes
                .FindComponents<IFocusable>()
                .Cast<Component>()
                .Where(control => PathOf(control.Transform).EndsWith(pathEnd) && Focus.IsReachable(control)),
        ];

    protected static void Click(string pathEnd, int index = 0, float wait = 0.5f)
    {
        Clock.Click(Reachable(pathEnd)[index].Transform.Position);
        GameRun.Run(wait);
    }

    protected static void Press(Key key, float wait = 0.5f)
    {
        Clock.Press(key);
        GameRun.Run(wait);
    }

    protected static void Press(PadButton button, float wait = 0.5f)
    {
        Input.Set(button, true);
        Clock.Frames(1);
        Input.Set(button, false);
        GameRun.Run(wait);
    }

    private static string PathOf(Transform node) =>
        node.Parent is { } parent ? $"{PathOf(parent)}/{node.Name}" : node.Name;
}
