namespace Vantor;

/// <summary>Enables a joystick only while the pointer is over this UI element.</summary>
public sealed class MobileJoystickArea : Component, IPointerEnter, IPointerExit
{
    [Serialized]
    private MobileJoystick _mobileJoystick;

    public void PointerEnter(PointerEvent pointer) => _mobileJoystick.Enabled = true;

    public void PointerExit(PointerEvent pointer) => _mobileJoystick.Enabled = false;
}
