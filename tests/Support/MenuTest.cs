namespace Tests;

/// <summary>Operates the start page's menus, pausing after each input as a player does.</summary>
public abstract class MenuTest : ScreenTest
{
    protected static bool IsPlaying => Game.GameModeStatusProvider.IsGameModeRunning;

    /// <summary>Starts from a save with that level number and those items.</summary>
    protected void Begin(int level, params (string Item, int Count)[] items)
    {
        Launch(level);
        GameRun.Variable<boolCVK, bool>("Cave/WasEverShown", "Progress/Blackboard").Value = level > 6;
        foreach (var (item, count) in items)
            Give(item, count);
        GlobalBlackboardKeeper.Get("Progress")!.SaveBlackboardToFile();
        GlobalBlackboardKeeper.Get("Inventory")!.SaveBlackboardToFile();
        Launch();
    }

    /// <summary>The active controls that nothing covers and whose path ends as given, in scene order.</summary>
    protected static List<Component> Reachable(string pathEnd) =>
        [
            .. Scenes
                .FindComponents<IFocusable>()
                .Cast<Component>()
                .Where(control => PathOf(control.Transform).EndsWith(pathEnd) && Focus.IsReachable(control)),
        ];

    protected static void ClickFirst(string pathEnd, float wait = 0.5f)
    {
        Clock.Click(Reachable(pathEnd)[0].Transform.Position);
        GameRun.Run(wait);
    }

    protected static void Tap(Key key, float wait = 0.5f)
    {
        Clock.Press(key);
        GameRun.Run(wait);
    }

    protected static void Tap(PadButton button)
    {
        Press(button);
        GameRun.Run(0.5f);
    }
}
