/*
 * Forwards the pointer callbacks that Pointers dispatches to events set in data, dropping the
 * PointerEvent, so listeners learn nothing about position or pointer. Since it implements the
 * down, click and drag interfaces, its object becomes a target for presses, clicks and drags on
 * graphics below it, even if an event has no listeners.
 */
namespace Engine;

/// <summary>Raises an authored event for each pointer event.</summary>
public sealed class EventTrigger
    : Component,
        IPointerEnter,
        IPointerExit,
        IPointerDown,
        IPointerUp,
        IPointerClick,
        IDrag
{
    [Serialized]
    private EngineEvent _onEnter = new();

    [Serialized]
    private EngineEvent _onExit = new();

    [Serialized]
    private EngineEvent _onDown = new();

    [Serialized]
    private EngineEvent _onUp = new();

    [Serialized]
    private EngineEvent _onClick = new();

    [Serialized]
    private EngineEvent _onDrag = new();

    public void PointerEnter(PointerEvent pointer) => _onEnter.Invoke();

    public void PointerExit(PointerEvent pointer) => _onExit.Invoke();

    public void PointerDown(PointerEvent pointer) => _onDown.Invoke();

    public void PointerUp(PointerEvent pointer) => _onUp.Invoke();

    public void PointerClick(PointerEvent pointer) => _onClick.Invoke();

    public void Drag(PointerEvent pointer) => _onDrag.Invoke();
}
