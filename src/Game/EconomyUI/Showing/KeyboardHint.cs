namespace Game;

/// <summary>Makes a hint about keys invisible while the player uses a gamepad.</summary>
public sealed class KeyboardHint : Component, IFrameTick
{
    [Serialized]
    private CanvasGroup _group;

    public void FrameTick() => _group.Alpha = Input.IsGamepadInUse ? 0 : 1;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        FrameTick();
    }
}
