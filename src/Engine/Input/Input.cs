namespace Engine;

/// <summary>
/// The current frame's keyboard, mouse, touch and gamepad state. The window or a test reports changes at any time; they
/// apply on the next frame, at most one per button, so that even the shortest press is seen.
/// </summary>
public static class Input
{
    private const int FirstMouseButton = 400;
    private const int FirstPadButton = 410;
    private const int ButtonCount = 430;

    /// <summary>In pixels per frame: a mouse that lies on a shaken table moves this far.</summary>
    private const float MouseNoise = 2;

    /// <summary>A worn stick at rest is deflected less than this.</summary>
    private const float StickNoise = 0.4f;

    private static readonly bool[] Held = new bool[ButtonCount];
    private static readonly int[] LastChangeFrame = new int[ButtonCount];
    private static readonly List<(int Button, bool Down)> PendingButtons = [];
    private static readonly List<Touch> ActiveTouches = [];
    private static readonly List<Touch> PendingTouches = [];
    private static string _pendingText = "";
    private static Vector2 _pendingPosition;
    private static Vector2 _pendingScroll;
    private static int _frame;

    static Input() => Runtime.OnReset(Clear);

    /// <summary>In pixels from the bottom left corner. The first touch also moves it.</summary>
    public static Vector2 MousePosition { get; private set; }

    public static Vector2 MouseDelta { get; private set; }

    /// <summary>Mouse wheel steps since the last frame.</summary>
    public static Vector2 Scroll { get; private set; }

    /// <summary>The text typed since the last frame.</summary>
    public static string Text { get; private set; } = "";

    public static IReadOnlyList<Touch> Touches => ActiveTouches;

    /// <summary>Whether the last input came from the gamepad, and not from the keyboard, the mouse or a finger.</summary>
    public static bool IsGamepadInUse { get; private set; }

    /// <summary>The gamepad's left stick; each axis is -1 to 1, with up and right positive.</summary>
    public static Vector2 LeftStick { get; set; }

    /// <summary>A and D, the arrow keys or the left stick, -1 to 1.</summary>
    public static float Horizontal =>
        Axis(IsDown(Key.Left) || IsDown(Key.A), IsDown(Key.Right) || IsDown(Key.D), LeftStick.X);

    /// <summary>S and W, the arrow keys or the left stick, -1 to 1.</summary>
    public static float Vertical =>
        Axis(IsDown(Key.Down) || IsDown(Key.S), IsDown(Key.Up) || IsDown(Key.W), LeftStick.Y);

    /// <summary>Whether Space or the gamepad's south button was pressed this frame.</summary>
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

    /// <summary>Queues a key press or release.</summary>
    public static void Set(Key key, bool down) => PendingButtons.Add(((int)key, down));

    public static void Set(MouseButton button, bool down) => PendingButtons.Add((FirstMouseButton + (int)button, down));

    public static void Set(PadButton button, bool down) => PendingButtons.Add((FirstPadButton + (int)button, down));

    public static void MoveMouse(Vector2 position) => _pendingPosition = position;

    public static void Wheel(Vector2 steps) => _pendingScroll += steps;

    public static void Type(string text) => _pendingText += text;

    /// <summary>Queues a touch; the first finger also acts as the left mouse button.</summary>
    public static void Set(Touch touch)
    {
        PendingTouches.Add(touch);
        if (touch.FingerId != 0)
            return;
        MoveMouse(touch.Position);
        if (touch.Phase == TouchPhase.Began)
            Set(MouseButton.Left, true);
        else if (touch.Phase is TouchPhase.Ended or TouchPhase.Canceled)
            Set(MouseButton.Left, false);
    }

    /// <summary>Releases all buttons, such as when the window loses focus.</summary>
    public static void ReleaseAll()
    {
        PendingButtons.Clear();
        for (var i = 0; i < ButtonCount; i++)
            if (Held[i])
                PendingButtons.Add((i, false));
        LeftStick = Vector2.Zero;
    }

    internal static void BeginFrame()
    {
        _frame++;
        (MouseDelta, MousePosition) = (_pendingPosition - MousePosition, _pendingPosition);
        (Scroll, _pendingScroll) = (_pendingScroll, Vector2.Zero);
        (Text, _pendingText) = (_pendingText, "");
        IsGamepadInUse =
            LeftStick.LengthSquared() > StickNoise * StickNoise
            || (IsGamepadInUse && MouseDelta.LengthSquared() <= MouseNoise * MouseNoise);
        ApplyButtons();
        ApplyTouches();
    }

    private static void ApplyButtons()
    {
        var kept = 0;
        for (var i = 0; i < PendingButtons.Count; i++)
        {
            var (index, down) = PendingButtons[i];
            if (LastChangeFrame[index] == _frame)
                PendingButtons[kept++] = PendingButtons[i];
            else if (Held[index] != down)
                (Held[index], LastChangeFrame[index], IsGamepadInUse) = (down, _frame, index >= FirstPadButton);
        }
        PendingButtons.RemoveRange(kept, PendingButtons.Count - kept);
    }

    private static void ApplyTouches()
    {
        ActiveTouches.RemoveAll(static touch => touch.Phase is TouchPhase.Ended or TouchPhase.Canceled);
        for (var i = 0; i < ActiveTouches.Count; i++)
            ActiveTouches[i] = ActiveTouches[i] with { DeltaPosition = Vector2.Zero, Phase = TouchPhase.Stationary };
        var kept = 0;
        for (var i = 0; i < PendingTouches.Count; i++)
            if (!TryApplyTouch(PendingTouches[i]))
                PendingTouches[kept++] = PendingTouches[i];
        PendingTouches.RemoveRange(kept, PendingTouches.Count - kept);
    }

    /// <summary>
    /// Returns false if the finger already went down or up this frame; its further events stay queued.
    /// </summary>
    private static bool TryApplyTouch(Touch touch)
    {
        var index = ActiveTouches.FindIndex(existing => existing.FingerId == touch.FingerId);
        if (index < 0)
        {
            ActiveTouches.Add(touch);
            return true;
        }
        var existing = ActiveTouches[index];
        if (existing.Phase is not (TouchPhase.Moved or TouchPhase.Stationary))
            return false;
        var delta = existing.DeltaPosition + touch.Position - existing.Position;
        ActiveTouches[index] = touch with { DeltaPosition = delta };
        return true;
    }

    private static bool Changed(int index, bool down) =>
        LastChangeFrame[index] == _frame && Held[index] == down && _frame > 0;

    private static float Axis(bool negative, bool positive, float stick) =>
        negative == positive ? Math.Clamp(stick, -1, 1)
        : positive ? 1
        : -1;

    private static void Clear()
    {
        Array.Clear(Held);
        Array.Clear(LastChangeFrame);
        PendingButtons.Clear();
        ActiveTouches.Clear();
        PendingTouches.Clear();
        _frame = 0;
        IsGamepadInUse = false;
        (Text, _pendingText) = ("", "");
        MousePosition = MouseDelta = Scroll = _pendingPosition = _pendingScroll = LeftStick = Vector2.Zero;
    }
}
