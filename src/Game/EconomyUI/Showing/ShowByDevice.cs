namespace Game;

/// <summary>Shows one object while the player uses a gamepad, and another one otherwise.</summary>
public sealed class ShowByDevice : Component, IFrameTick
{
    [Serialized]
    private SceneObject _keyboard;

    [Serialized]
    private SceneObject _gamepad;

    public void FrameTick()
    {
        _keyboard.SetActive(!Input.IsGamepadInUse);
        _gamepad.SetActive(Input.IsGamepadInUse);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        FrameTick();
    }
}
