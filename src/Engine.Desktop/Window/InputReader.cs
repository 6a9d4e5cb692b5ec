using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// Forwards keyboard, mouse and gamepad input to the engine. Call it after every event poll: each poll discards the
/// previous one's keys.
/// </summary>
internal sealed class InputReader
{
    private const int Pad = 0;
    private static readonly (GamepadButton Native, PadButton Mapped)[] PadButtons =
    [
        (GamepadButton.RightFaceDown, PadButton.South),
        (GamepadButton.RightFaceRight, PadButton.East),
        (GamepadButton.RightFaceLeft, PadButton.West),
        (GamepadButton.RightFaceUp, PadButton.North),
        (GamepadButton.LeftTrigger1, PadButton.LeftShoulder),
        (GamepadButton.RightTrigger1, PadButton.RightShoulder),
        (GamepadButton.LeftTrigger2, PadButton.LeftTrigger),
        (GamepadButton.RightTrigger2, PadButton.RightTrigger),
        (GamepadButton.MiddleLeft, PadButton.Select),
        (GamepadButton.MiddleRight, PadButton.Start),
        (GamepadButton.LeftFaceUp, PadButton.Up),
        (GamepadButton.LeftFaceRight, PadButton.Right),
        (GamepadButton.LeftFaceDown, PadButton.Down),
        (GamepadButton.LeftFaceLeft, PadButton.Left),
    ];

    private readonly ClickCounter _clicks = ClickCounter.Create();
    private readonly List<KeyboardKey> _held = [];
    private readonly bool[] _buttons = new bool[3];

    /// <summary>Clicks forwarded so far, per button.</summary>
    private readonly int[] _forwardedClicks = new int[3];
    private readonly bool[] _padButtons = new bool[PadButtons.Length];
    private Vector2? _mousePosition;
    private bool _hadPad;

    public void Read()
    {
        ReadKeys();
        ReadMouse();
        // Read a disconnected gamepad once more, which releases its buttons.
        var hasPad = Raylib.IsGamepadAvailable(Pad);
        if (hasPad || _hadPad)
            ReadPad();
        _hadPad = hasPad;
    }

    /// <summary>The window library queues key presses, so a key that was already released is still reported.</summary>
    private void ReadKeys()
    {
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
        {
            _held.Add((KeyboardKey)key);
            Input.Set((Key)key, true);
        }
        for (var i = _held.Count - 1; i >= 0; i--)
        {
            if (Raylib.IsKeyDown(_held[i]))
                continue;
            Input.Set((Key)_held[i], false);
            _held.RemoveAt(i);
        }
        for (var codePoint = Raylib.GetCharPressed(); codePoint != 0; codePoint = Raylib.GetCharPressed())
            Input.Type(char.ConvertFromUtf32(codePoint));
    }

    private void ReadMouse()
    {
        // The position is in window units; on some screens, such a unit is several pixels.
        var pixelsPerUnit =
            Screen.Size / Vector2.Max(Vector2.One, new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()));
        var position = Raylib.GetMousePosition() * pixelsPerUnit;
        position.Y = Screen.Height - position.Y;
        // A mouse at rest must not take back a position that something else has set, such as a bot's click.
        if (position != _mousePosition)
            Input.MoveMouse(position);
        _mousePosition = position;
        Input.Wheel(Raylib.GetMouseWheelMoveV());
        for (var i = 0; i < _buttons.Length; i++)
            ReadButton(i);
        _clicks.Read();
    }

    private void ReadButton(int button)
    {
        var isDown = Raylib.IsMouseButtonDown((Raylib_cs.MouseButton)button);
        if (isDown != _buttons[button])
        {
            Input.Set((MouseButton)button, _buttons[button] = isDown);
            _forwardedClicks[button] += isDown ? 0 : 1;
        }
        // Clicks that had been counted by the last read, but that were too short for the window library to see.
        var missed = _clicks[(MouseButton)button] - _forwardedClicks[button];
        if (missed <= 0)
            return;
        _forwardedClicks[button] += missed;
        if (!Raylib.IsWindowFocused() || !Raylib.IsCursorOnScreen())
            return;
        for (; missed > 0; missed--)
        {
            Input.Set((MouseButton)button, !isDown);
            Input.Set((MouseButton)button, isDown);
        }
    }

    private void ReadPad()
    {
        Input.LeftStick = Stick(GamepadAxis.LeftX, GamepadAxis.LeftY);
        for (var i = 0; i < PadButtons.Length; i++)
        {
            var isDown = Raylib.IsGamepadButtonDown(Pad, PadButtons[i].Native);
            if (isDown != _padButtons[i])
                Input.Set(PadButtons[i].Mapped, _padButtons[i] = isDown);
        }
    }

    private static Vector2 Stick(GamepadAxis x, GamepadAxis y) =>
        WithoutDeadZone(new(Raylib.GetGamepadAxisMovement(Pad, x), -Raylib.GetGamepadAxisMovement(Pad, y)));

    /// <summary>Rescales the rest of the range, so that leaving the dead zone begins with the smallest movement.</summary>
    internal static Vector2 WithoutDeadZone(Vector2 stick)
    {
        const float DeadZone = 0.15f;
        var length = stick.Length();
        return length <= DeadZone ? Vector2.Zero : stick / length * ((length - DeadZone) / (1 - DeadZone));
    }
}
