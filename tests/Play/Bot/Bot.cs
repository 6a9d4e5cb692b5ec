using Game;

namespace Tests.Play;

public enum Skill
{
    /// <summary>Fights, dodges, collects, and tries every machine.</summary>
    Good,

    /// <summary>Does only what is needed to advance, never dodges, and takes the first card.</summary>
    Careless,

    /// <summary>Moves and presses at random.</summary>
    Random,
}

/// <summary>A player. It may look at the world, but acts only through the stick, the keys and the mouse.</summary>
public sealed class Bot : Component, IFrameTick
{
    /// <summary>Seconds between two decisions.</summary>
    public const float Reaction = 0.1f;

    private Random _random;
    private Menus _menus;
    private Fumbler _fumbler;
    private LevelFlowDataSet? _level;
    private double _nextDecision;

    public Skill Skill { get; set; }

    public bool TakesVideos
    {
        set => _menus.TakesVideos = value;
    }

    /// <summary>Plays the running level; null before its first moment of play.</summary>
    internal Pilot? Pilot { get; private set; }

    /// <summary>Whether the level is running, with no dialog waiting for input.</summary>
    public static bool CanSteer =>
        Level is { IsPlaying: true, IsChoosingAbility: false, CreatingDeck: false }
        && GameModeStatusProvider.IsGameModeRunning
        && Time.Delta > 0;

    /// <summary>Null until a level has set itself up.</summary>
    public static LevelFlowDataSet? Level => RQMainGroups.LevelFlow?.TryGetDataSet<LevelFlowDataSet>();

    /// <summary>Adds a bot to the game that survives scene loads.</summary>
    public static Bot Join(Skill skill, int seed, bool goesShopping)
    {
        var bot = new SceneObject("Bot").AddComponent<Bot>();
        (bot.Skill, bot._random) = (skill, new Random(seed));
        (bot._menus, bot._fumbler) = (new Menus(bot._random) { GoesShopping = goesShopping }, new Fumbler(bot._random));
        Scenes.Keep(bot.SceneObject);
        return bot;
    }

    public void FrameTick()
    {
        if (Time.UnscaledNow < _nextDecision)
            return;
        _nextDecision = Math.Max(_nextDecision + Reaction, Time.UnscaledNow + Reaction / 2) - 1e-6;
        if (_level != Level)
            (_level, Pilot) = (Level, null);
        if (!CanSteer)
        {
            Input.LeftStick = Vector2.Zero;
            _menus.Decide(Skill);
            return;
        }
        _menus.Forget();
        Pilot ??= new Pilot(_random);
        Pilot.Look();
        if (Skill == Skill.Random)
            _fumbler.Decide();
        else
            Pilot.Decide(isCareful: Skill == Skill.Good);
    }

    /// <summary>The stick position that moves the player in a world direction, as seen by the camera.</summary>
    internal static Vector2 StickToward(Vector3 direction) =>
        new(
            Vector3.Dot(direction, StickInput.SeenFrom(Camera.Main, Vector3.UnitX)),
            Vector3.Dot(direction, StickInput.SeenFrom(Camera.Main, Vector3.UnitZ))
        );

    internal static void Press(Key key)
    {
        Input.Set(key, true);
        Input.Set(key, false);
    }

    /// <summary>Returns whether there was a button to click.</summary>
    internal static bool Click(Button? button)
    {
        if (button?.Transform is not RectTransform rect)
            return false;
        var center = rect.TransformPoint(new Vector3(rect.Rect.Center, 0));
        Click(new Vector2(center.X, center.Y));
        return true;
    }

    internal static void Click(Vector2 point)
    {
        Input.MoveMouse(point);
        Input.Set(MouseButton.Left, true);
        Input.Set(MouseButton.Left, false);
    }

    /// <summary>The buttons that a player could press now.</summary>
    internal static List<Button> Pressable() =>
        Scenes.FindComponents<Button>().FindAll(button => button.IsInteractable && Focus.IsReachable(button));
}
