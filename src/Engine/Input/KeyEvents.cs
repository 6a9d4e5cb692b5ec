namespace Engine;

/// <summary>Raises an authored event when one of its keys or gamepad buttons is pressed.</summary>
public sealed class KeyEvents : Component, IFrameTick
{
    [Serialized]
    private List<Key> _keys = [];

    [Serialized]
    private List<PadButton> _buttons = [];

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
