namespace Engine;

/// <summary>Raises an authored event when one of its keys or gamepad buttons is pressed.</summary>
public sealed class KeyEvents : Component, IFrameTick
{
    /// <summary>Any one of them is enough.</summary>
    [Serialized]
    private List<Key> _keys = [];

    /// <summary>Gamepad buttons that do the same.</summary>
    [Serialized]
    private List<PadButton> _buttons = [];

    /// <summary>The calls to make on each press.</summary>
    [Serialized]
    private EngineEvent _onPress = new();

    /// <summary>For an object on a canvas: ignores the keys while its center is covered.</summary>
    [Serialized]
    private bool _restsWhenCovered;

    public void FrameTick()
    {
        var isPressed = false;
        foreach (var key in _keys)
            isPressed |= Input.WasPressed(key);
        foreach (var button in _buttons)
            isPressed |= Input.WasPressed(button);
        if (isPressed && (!_restsWhenCovered || Focus.IsReachable(this)))
            _onPress.Invoke();
    }
}
