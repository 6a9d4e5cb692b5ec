namespace Vantor;

/// <summary>Enables a joystick only while the mouse or the first finger, which it follows, is over this UI element.</summary>
public sealed class MobileJoystickArea : Component, IPointerEnter, IPointerExit
{
    [Serialized]
    private MobileJoystick _mobileJoystick;

    public void PointerEnter(PointerEvent pointer) => Enable(pointer, true);

    public void PointerExit(PointerEvent pointer) => Enable(pointer, false);

    private void Enable(PointerEvent pointer, bool value)
    {
        if (pointer.PointerId == 0)
            _mobileJoystick.Enabled = value;
    }
}
