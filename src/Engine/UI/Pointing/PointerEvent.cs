namespace Engine;

/// <summary>A pointer's state. The object is reused for all of that pointer's events, so don't store it.</summary>
public sealed class PointerEvent
{
    /// <summary>0 for the mouse and the first finger.</summary>
    public int PointerId { get; internal init; }

    /// <summary>In pixels from the bottom left corner of the screen.</summary>
    public Vector2 Position { get; internal set; }

    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    public Vector2 Scroll { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>The topmost graphic under the pointer.</summary>
    public Graphic? Hit { get; internal set; }

    internal SceneObject? Pressed { get; set; }

    internal SceneObject? ClickTarget { get; set; }

    internal SceneObject? Dragged { get; set; }

    internal DoublePress LastClick { get; } = new();

    internal List<SceneObject> Entered { get; } = [];
}

public interface IPointerEnter
{
    void PointerEnter(PointerEvent pointer);
}

public interface IPointerExit
{
    void PointerExit(PointerEvent pointer);
}

public interface IPointerDown
{
    void PointerDown(PointerEvent pointer);
}

public interface IPointerUp
{
    void PointerUp(PointerEvent pointer);
}

/// <summary>
/// Called when a pointer is pressed and released on the same object, without dragging another one in between. The
/// second press of a double click is ignored if the first one clicked another object.
/// </summary>
public interface IPointerClick
{
    void PointerClick(PointerEvent pointer);
}

public interface IBeginDrag
{
    void BeginDrag(PointerEvent pointer);
}

public interface IDrag
{
    void Drag(PointerEvent pointer);
}

public interface IEndDrag
{
    void EndDrag(PointerEvent pointer);
}

public interface IScroll
{
    void Scroll(PointerEvent pointer);
}
