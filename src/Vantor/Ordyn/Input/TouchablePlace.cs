namespace Vantor;

/// <summary>A UI element that tracks whether it is being pressed.</summary>
public sealed class TouchablePlace : Component, IPointerDown, IPointerUp
{
    public bool IsBeingTouched { get; private set; }

    public void PointerDown(PointerEvent pointer) => IsBeingTouched = true;

    public void PointerUp(PointerEvent pointer) => IsBeingTouched = false;
}
