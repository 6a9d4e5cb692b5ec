namespace Engine;

/// <summary>Calls what was authored when one of its keys or pad buttons goes down.</summary>
public sealed class KeyEvents : Component, IFrameTick
{
    [Serialized]
    private List<Key> _keys = [];

    [Serialized]
    private List<PadButton> _buttons = [];

    [Serialized]
    private EngineEvent _onPress = new();

    /// <summary>For an object on a canvas: ignore the keys while something covers its middle.</summary>
    [Serialized]
    private bool _restsWhenCovered;

    public EngineEvent OnPress => _onPress;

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
