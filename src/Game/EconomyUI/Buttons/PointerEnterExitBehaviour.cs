namespace Game;

/// <summary>Relays a pointer entering and leaving its object.</summary>
public sealed class PointerEnterExitBehaviour : Component, IPointerEnter, IPointerExit
{
    public event Action<PointerEvent>? onPointerEnter;
    public event Action<PointerEvent>? onPointerExit;

    public void PointerEnter(PointerEvent pointer) => onPointerEnter?.Invoke(pointer);

    public void PointerExit(PointerEvent pointer) => onPointerExit?.Invoke(pointer);
}
