using Game;

namespace Tests.Play;

/// <summary>
/// Looks for input that leaves the game unresponsive. Spells of random keys and clicks over the start page and its menus
/// take turns with the good player, who has to get back to the start page or into the level from wherever they led.
/// </summary>
internal sealed class MenuPlay
{
    private const float Frame = 1 / 60f;

    /// <summary>Seconds of real time that the good player may take from any screen to the level, and back.</summary>
    private const float LongestWay = 60;

    private const int KeptInputs = 12;

    private static readonly Key[] PageKeys = [Key.C, Key.R, Key.B, Key.Escape];

    private static readonly Key[] MenuKeys =
    [
        Key.Q,
        Key.E,
        Key.Enter,
        Key.Space,
        Key.Left,
        Key.Right,
        Key.Up,
        Key.Down,
        Key.W,
    ];

    private readonly Random _random;
    private readonly Session _session;
    private readonly Queue<string> _inputs = new();

    private MenuPlay(string scene, int seed)
    {
        _random = new Random(seed);
        _session = Session.Start(Skill.Good, seed, scene);
        // As after the first visit, which puts the cave's button on the start page.
        GameRun
            .Channel("Application/DataLoaded")
            .Register(() => GameRun.Variable<boolCVK, bool>("Cave/WasEverShown", "Progress/Blackboard").Value = true);
    }

    /// <summary>The deck builder, the cave and the panels of the menu group that are open.</summary>
    private static int OpenScreens
    {
        get
        {
            var panel = GameRun.Variable<UIPanelKeyCVK, UIPanelKey>("Panels/VisiblePanel", "Panels/Blackboard").Value;
            var isCaveOpen = GameRun.Variable<boolCVK, bool>("Cave/IsOpen", "Cave/Blackboard").Value;
            return (panel is null || panel.Name == "Cave" ? 0 : 1)
                + (isCaveOpen ? 1 : 0)
                + (Bot.Level is { CreatingDeck: true } ? 1 : 0);
        }
    }

    /// <summary>Returns a description of the frozen screen, or null if the game responded for so much game time.</summary>
    public static string? Run(string scene, int seed, float minutes)
    {
        var play = new MenuPlay(scene, seed);
        while (Time.UnscaledNow < minutes * 60)
        {
            if (!play.Reach(IsBackOnStartPage))
                return play.Describe("The start page never came back");
            play._inputs.Clear();
            if (!play.Fumble(play._random.NextSingle() * 3))
                return play.Describe("Two screens are open");
            // Otherwise the good player only has to return to the start page.
            if (play._random.Next(4) == 0 && !play.Reach(() => Bot.CanSteer))
                return play.Describe("The level can't be started");
        }
        return null;
    }

    /// <summary>A running level is lost, because that leads to the start page.</summary>
    private static bool IsBackOnStartPage()
    {
        if (Bot.CanSteer)
            RQAttributes.GetHealth(RQMainGroups.Player).Current = 0;
        return Bot.Pressable().Exists(button => button.Name == "Play");
    }

    /// <summary>Lets the good player go on until the condition is true.</summary>
    private bool Reach(Func<bool> condition)
    {
        var end = Time.UnscaledNow + LongestWay;
        for (_session.Bot.Enabled = true; Time.UnscaledNow < end && !condition(); )
            Runtime.Frame(Frame);
        _session.Bot.Enabled = false;
        Input.LeftStick = Vector2.Zero;
        return Time.UnscaledNow < end;
    }

    /// <summary>Returns false as soon as two screens are open.</summary>
    private bool Fumble(float seconds)
    {
        for (var end = Time.UnscaledNow + seconds; Time.UnscaledNow < end; )
        {
            _inputs.Enqueue($"{Time.UnscaledNow:0.000} {Act()}");
            if (_inputs.Count > KeptInputs)
                _inputs.Dequeue();
            // Often in the same frame or the next.
            Clock.Frames(_random.Next(4) == 0 ? _random.Next(60) : _random.Next(5), Frame);
            if (OpenScreens > 1)
                return false;
        }
        return true;
    }

    private string Act()
    {
        switch (_random.Next(10))
        {
            case < 5:
                return Press(PageKeys);
            case 5:
                return Press(MenuKeys);
            case 6:
                var pad = Any(Enum.GetValues<PadButton>());
                Input.Set(pad, true);
                Input.Set(pad, false);
                return pad.ToString();
            case 7:
                var point = new Vector2(_random.Next(Screen.Width), _random.Next(Screen.Height));
                Bot.Click(point);
                return point.ToString();
            default:
                var button = Bot.Pressable() is { Count: > 0 } buttons ? Any(buttons) : null;
                Bot.Click(button);
                return $"click on {button?.Name}";
        }
    }

    private string Press(Key[] keys)
    {
        var key = Any(keys);
        Bot.Press(key);
        return key.ToString();
    }

    private T Any<T>(IReadOnlyList<T> items) => items[_random.Next(items.Count)];

    private string Describe(string problem) =>
        $"{problem}: time scale {Time.Scale}, buttons {string.Join(", ", Bot.Pressable().Select(button => button.Name))}, "
        + $"canvases {string.Join(", ", Canvas.All.Select(canvas => canvas.Name))}; latest input {string.Join("; ", _inputs)}";
}
