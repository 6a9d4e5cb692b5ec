namespace Vantor;

/// <summary>Moves the base and the knob of a joystick on a screen-space canvas.</summary>
public sealed class MobileJoystickDisplayer : Component
{
    [Serialized]
    private MobileJoystick displayedJoystick;

    [Serialized]
    private RectTransform anchorTransform;

    [Serialized]
    private RectTransform stickTransform;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        displayedJoystick.WhilePointerTracked.AddListener(Show);
    }

    private void Show(JoystickData data)
    {
        anchorTransform.Position = new Vector3(data.anchorLocation, 0);
        stickTransform.Position = new Vector3(data.stickLocation, 0);
    }
}
