namespace Engine;

/// <summary>
/// Keys, mouse, touches and pad as they stand in this frame. The window, or a test, tells of changes at any time;
/// they take effect with the next frame, at most one for each key, so that no press is too short to be seen.
/// </summary>
public static class Input
{
    private const int FirstMouseButton = 400;
    private const int FirstPadButton = 410;
    private const int Switches = 430;

    private static readonly bool[] Held = new bool[Switches];
    private static readonly int[] ChangedIn = new int[Switches];
    private static readonly List<(int Switch, bool Down)> Coming = [];
    private static readonly List<Touch> Current = [];
    private static readonly List<Touch> ComingTouches = [];
    private static string _comingText = "";
    private static Vector2 _comingPosition;
    private static Vector2 _comingScroll;
    private static int _frame;

    static Input() => Runtime.OnReset(Clear);

    /// <summary>Pixels from the lower left corner. A first finger moves it too.</summary>
    public static Vector2 MousePosition { get; private set; }

    public static Vector2 MouseDelta { get; private set; }

    /// <summary>Steps of the wheel since the last frame.</summary>
    public static Vector2 Scroll { get; private set; }

    /// <summary>What was typed since the last frame.</summary>
    public static string Text { get; private set; } = "";

    public static IReadOnlyList<Touch> Touches => Current;

    /// <summary>The pad's sticks, each axis -1 to 1, up and right positive.</summary>
    public static Vector2 LeftStick { get; set; }

    public static Vector2 RightStick { get; set; }

    /// <summary>A and D, the arrow keys or the left stick, -1 to 1.</summary>
    public static float Horizontal =>
        Axis(IsDown(Key.Left) || IsDown(Key.A), IsDown(Key.Right) || IsDown(Key.D), LeftStick.X);

    /// <summary>S and W, the arrow keys or the left stick, -1 to 1.</summary>
    public static float Vertical =>
        Axis(IsDown(Key.Down) || IsDown(Key.S), IsDown(Key.Up) || IsDown(Key.W), LeftStick.Y);

    /// <summary>Space or the pad's south button went down in this frame.</summary>
    public static bool JumpPressed => WasPressed(Key.Space) || WasPressed(PadButton.South);

    public static bool IsDown(Key key) => Held[(int)key];

    public static bool WasPressed(Key key) => Changed((int)key, true);

    public static bool WasReleased(Key key) => Changed((int)key, false);

    public static bool IsDown(MouseButton button) => Held[FirstMouseButton + (int)button];

    public static bool WasPressed(MouseButton button) => Changed(FirstMouseButton + (int)button, true);

    public static bool WasReleased(MouseButton button) => Changed(FirstMouseButton + (int)button, false);

    public static bool IsDown(PadButton button) => Held[FirstPadButton + (int)button];

    public static bool WasPressed(PadButton button) => Changed(FirstPadButton + (int)button, true);

    public static bool WasReleased(PadButton button) => Changed(FirstPadButton + (int)button, false);

    /// <summary>Tells that a key went down or up.</summary>
    public static void Set(Key key, bool down) => Coming.Add(((int)key, down));

    public static void Set(MouseButton button, bool down) => Coming.Add((FirstMouseButton + (int)button, down));

    public static void Set(PadButton button, bool down) => Coming.Add((FirstPadButton + (int)button, down));

    public static void MoveMouse(Vector2 position) => _comingPosition = position;

    public static void Wheel(Vector2 steps) => _comingScroll += steps;

    public static void Type(string text) => _comingText += text;

    /// <summary>Tells of a finger; the first one acts as the left mouse button as well.</summary>
    public static void Set(Touch touch)
    {
        ComingTouches.Add(touch);
        if (touch.FingerId != 0)
            return;
        MoveMouse(touch.Position);
        if (touch.Phase == TouchPhase.Began)
            Set(MouseButton.Left, true);
        else if (touch.Phase is TouchPhase.Ended or TouchPhase.Canceled)
            Set(MouseButton.Left, false);
    }

    /// <summary>Lets go of everything, as when the window loses the keyboard.</summary>
    public static void ReleaseAll()
    {
        Coming.Clear();
        for (var i = 0; i < Switches; i++)
            if (Held[i])
                Coming.Add((i, false));
        LeftStick = RightStick = Vector2.Zero;
    }

    internal static void BeginFrame()
    {
        _frame++;
        (MouseDelta, MousePosition) = (_comingPosition - MousePosition, _comingPosition);
        (Scroll, _comingScroll) = (_comingScroll, Vector2.Zero);
        (Text, _comingText) = (_comingText, "");
        TakeSwitches();
        TakeTouches();
    }

    private static void TakeSwitches()
    {
        var kept = 0;
        for (var i = 0; i < Coming.Count; i++)
        {
            var (index, down) = Coming[i];
            if (ChangedIn[index] == _frame)
                Coming[kept++] = Coming[i];
            else if (Held[index] != down)
                (Held[index], ChangedIn[index]) = (down, _frame);
        }
        Coming.RemoveRange(kept, Coming.Count - kept);
    }

    private static void TakeTouches()
    {
        Current.RemoveAll(static touch => touch.Phase is TouchPhase.Ended or TouchPhase.Canceled);
        for (var i = 0; i < Current.Count; i++)
            Current[i] = Current[i] with { DeltaPosition = Vector2.Zero, Phase = TouchPhase.Stationary };
        var kept = 0;
        for (var i = 0; i < ComingTouches.Count; i++)
            if (!Take(ComingTouches[i]))
                ComingTouches[kept++] = ComingTouches[i];
        ComingTouches.RemoveRange(kept, ComingTouches.Count - kept);
    }

    /// <summary>False for a finger that went down or up in this frame already: the rest of its way waits.</summary>
    private static bool Take(Touch touch)
    {
        var place = Current.FindIndex(known => known.FingerId == touch.FingerId);
        if (place < 0)
        {
            Current.Add(touch);
            return true;
        }
        var known = Current[place];
        if (known.Phase is not (TouchPhase.Moved or TouchPhase.Stationary))
            return false;
        var delta = known.DeltaPosition + touch.Position - known.Position;
        Current[place] = touch with { DeltaPosition = delta };
        return true;
    }

    private static bool Changed(int index, bool down) =>
        ChangedIn[index] == _frame && Held[index] == down && _frame > 0;

    private static float Axis(bool less, bool more, float stick) =>
        less == more ? Math.Clamp(stick, -1, 1)
        : more ? 1
        : -1;

    private static void Clear()
    {
        Array.Clear(Held);
        Array.Clear(ChangedIn);
        Coming.Clear();
        Current.Clear();
        ComingTouches.Clear();
        _frame = 0;
        (Text, _comingText) = ("", "");
        MousePosition = MouseDelta = Scroll = _comingPosition = _comingScroll = LeftStick = RightStick = Vector2.Zero;
    }
}
