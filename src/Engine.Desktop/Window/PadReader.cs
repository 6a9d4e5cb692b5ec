using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// Forwards the input of the gamepad that was used last, while the window is in front. A device for which the window
/// library has no mapping, such as pedals, never counts as used: it is reported at rest.
/// </summary>
internal sealed class PadReader
{
    /// <summary>The window library reads no more.</summary>
    private const int MaxPads = 4;
    private const float DeadZone = 0.15f;

    /// <summary>Deflection that replaces the gamepad in use. A worn stick at rest stays below it.</summary>
    private const float TakeOverDeflection = 0.5f;

    /// <summary>In the order of <see cref="PadButton"/>.</summary>
    private static readonly GamepadButton[] Buttons =
    [
        GamepadButton.RightFaceDown,
        GamepadButton.RightFaceRight,
        GamepadButton.RightFaceLeft,
        GamepadButton.RightFaceUp,
        GamepadButton.LeftTrigger1,
        GamepadButton.RightTrigger1,
        GamepadButton.LeftTrigger2,
        GamepadButton.RightTrigger2,
        GamepadButton.MiddleLeft,
        GamepadButton.MiddleRight,
        GamepadButton.LeftFaceUp,
        GamepadButton.LeftFaceRight,
        GamepadButton.LeftFaceDown,
        GamepadButton.LeftFaceLeft,
    ];

    private readonly PadState[] _last = new PadState[MaxPads];
    private PadState _forwarded;
    private int? _current;

    public void Read(bool isInFront)
    {
        for (var pad = 0; pad < MaxPads; pad++)
            if (Raylib.IsGamepadAvailable(pad))
                Update(pad, Poll(pad), isInFront);
            else
                Disconnect(pad);
    }

    internal void Update(int pad, PadState state, bool isInFront)
    {
        var last = _last[pad];
        _last[pad] = state;
        // A button counts from its press on, so one that is already held when the window comes to the front does not.
        var pressed = isInFront ? state.Buttons & ~last.Buttons : 0;
        // What both gamepads hold stays pressed: remapping tools add a copy of a gamepad, which repeats all its input.
        if (isInFront && (pressed != 0 || WasDeflected(last.Stick, state.Stick)))
            _current = pad;
        if (pad == _current)
            Forward(isInFront ? state with { Buttons = state.Buttons & (_forwarded.Buttons | pressed) } : default);
    }

    /// <summary>Releases what was held.</summary>
    internal void Disconnect(int pad)
    {
        if (pad != _current)
            return;
        Forward(default);
        _current = null;
    }

    /// <summary>Rescales the rest of the range, so that leaving the dead zone begins with the smallest movement.</summary>
    internal static Vector2 WithoutDeadZone(Vector2 stick)
    {
        var length = stick.Length();
        return length <= DeadZone ? Vector2.Zero : stick / length * ((length - DeadZone) / (1 - DeadZone));
    }

    private static PadState Poll(int pad)
    {
        var buttons = 0;
        for (var i = 0; i < Buttons.Length; i++)
            if (Raylib.IsGamepadButtonDown(pad, Buttons[i]))
                buttons |= 1 << i;
        var x = Raylib.GetGamepadAxisMovement(pad, GamepadAxis.LeftX);
        return new PadState(buttons, new Vector2(x, -Raylib.GetGamepadAxisMovement(pad, GamepadAxis.LeftY)));
    }

    private bool WasDeflected(Vector2 from, Vector2 to) =>
        _current is null
            ? to.Length() > DeadZone
            : from.Length() <= TakeOverDeflection && to.Length() > TakeOverDeflection;

    private void Forward(PadState state)
    {
        var changed = state.Buttons ^ _forwarded.Buttons;
        for (var i = 0; changed >> i != 0; i++)
            if ((changed >> i & 1) != 0)
                Input.Set((PadButton)i, (state.Buttons >> i & 1) != 0);
        if (state.Stick != _forwarded.Stick)
            Input.LeftStick = WithoutDeadZone(state.Stick);
        _forwarded = state;
    }
}
