namespace Game;

/// <summary>Relays a pointer entering and leaving its object.</summary>
public sealed class PointerEnterExitBehaviour : Component, IPointerEnter, IPointerExit, IPointerDown
{
    public event Action<PointerEvent>? onPointerEnter;
    public event Action<PointerEvent>? onPointerExit;

    /// <summary>The desktop's counterpart of a touch, since a hovering mouse enters too.</summary>
    public event Action? onPress;

    public void Press() => onPress?.Invoke();

    public void PointerDown(PointerEvent pointer) => Press();

    public void PointerEnter(PointerEvent pointer) => onPointerEnter?.Invoke(pointer);

    public void PointerExit(PointerEvent pointer) => onPointerExit?.Invoke(pointer);
}
