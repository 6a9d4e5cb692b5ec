using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// Forwards keyboard, mouse and gamepad input to the engine. Call it after every event poll: each poll discards the
/// previous one's keys.
/// </summary>
internal sealed class InputReader
{
    private readonly ClickCounter _clicks = ClickCounter.Create();
    private readonly List<KeyboardKey> _held = [];
    private readonly bool[] _buttons = new bool[3];

    /// <summary>Clicks forwarded so far, per button.</summary>
    private readonly int[] _forwardedClicks = new int[3];

    /// <summary>Buttons that are held since a press outside this window. Their release completes no click here.</summary>
    private readonly bool[] _pressedElsewhere = new bool[3];
    private readonly PadReader _pads = new();
    private Vector2? _mousePosition;

    /// <param name="isInFront">False while another window has focus. The system sends keys only to that one, but
    /// gamepads can be read in any case.</param>
    public void Read(bool isInFront)
    {
        ReadKeys();
        ReadMouse();
        _pads.Read(isInFront);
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
        var isOverWindow = Raylib.IsWindowFocused() && Raylib.IsCursorOnScreen();
        var canClick = isOverWindow && !_pressedElsewhere[button];
        _pressedElsewhere[button] = !canClick && !isDown && _clicks.IsDown((MouseButton)button);
        // Clicks that had been counted by the last read, but that were too short for the window library to see.
        var missed = _clicks[(MouseButton)button] - _forwardedClicks[button];
        if (missed <= 0)
            return;
        _forwardedClicks[button] += missed;
        if (!canClick)
            return;
        for (; missed > 0; missed--)
        {
            Input.Set((MouseButton)button, !isDown);
            Input.Set((MouseButton)button, isDown);
        }
    }
}
