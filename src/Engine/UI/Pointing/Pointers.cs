namespace Engine;

/// <summary>Finds what mouse and fingers touch on the canvases and tells it, once a frame, also while the game's time stands still.</summary>
public static class Pointers
{
    /// <summary>Pixels that a press may wander and still be a click, at scale 1.</summary>
    private const float DragThreshold = 10;

    private static readonly List<PointerEvent> Known = [];
    private static readonly List<object> Handlers = [];
    private static readonly List<SceneObject> Under = [];

    static Pointers() => Runtime.OnReset(Known.Clear);

    /// <summary>Whether a pointer is over something that catches it, so that a click there is none in the level.</summary>
    public static bool IsOverUi => Known.Exists(static pointer => pointer.Hit is not null);

    /// <summary>The topmost graphic at a point of the screen; none where pointers go through to the level.</summary>
    public static Graphic? Find(Vector2 screenPoint)
    {
        for (int i = Canvas.All.Count - 1, lowest = Canvas.LowestShown; i >= lowest; i--)
        {
            var canvas = Canvas.All[i];
            if (ToCanvas(canvas, screenPoint) is { } point && Find(canvas.RectTransform, point) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Where a pointer is on the sheet of an area, counted from the area's pivot.</summary>
    internal static Vector3? PointOn(RectTransform area, Vector2 screenPoint) =>
        area.SceneObject.GetComponentInParent<Canvas>() is { } canvas && ToCanvas(canvas, screenPoint) is { } point
            ? area.InverseTransformPoint(point)
            : null;

    /// <summary>Gives an object the drag of a pointer that is down on something that is gone; none when there is no such pointer.</summary>
    internal static PointerEvent? TakeOver(SceneObject target)
    {
        var pointer = Known.Find(static pointer =>
            pointer.Pressed is { } pressed && (pressed.IsDestroyed || !pressed.ActiveInHierarchy)
        );
        if (pointer is not null)
            (pointer.Pressed, pointer.Dragged, pointer.ClickTarget) = (target, target, null);
        return pointer;
    }

    internal static void Run()
    {
        // The first finger acts as the mouse, so only further fingers are pointers of their own.
        Run(Get(0), Input.MousePosition, Input.IsDown(MouseButton.Left), Input.WasPressed(MouseButton.Left));
        var touches = Input.Touches;
        for (var i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            if (touch.FingerId == 0)
                continue;
            var pointer = Get(touch.FingerId);
            var isDown = touch.Phase is not (TouchPhase.Ended or TouchPhase.Canceled);
            Run(pointer, touch.Position, isDown, touch.Phase == TouchPhase.Began);
            if (isDown)
                continue;
            // A finger that was lifted is nowhere.
            pointer.Hit = null;
            Hover(pointer);
        }
    }

    private static PointerEvent Get(int id)
    {
        foreach (var pointer in Known)
            if (pointer.PointerId == id)
                return pointer;
        var created = new PointerEvent { PointerId = id };
        Known.Add(created);
        return created;
    }

    private static void Run(PointerEvent pointer, Vector2 position, bool isDown, bool wasPressed)
    {
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
        pointer.Scroll = pointer.PointerId == 0 ? Input.Scroll : Vector2.Zero;
        pointer.Hit = Find(position);
        Hover(pointer);
        if (pointer.Scroll != Vector2.Zero)
            Notify<IScroll>(
                Ancestor<IScroll>(pointer.Hit),
                pointer,
                static (handler, recorded) => handler.Scroll(recorded)
            );
        if (wasPressed)
            Press(pointer);
        Drag(pointer);
        if (!isDown && pointer.Pressed is not null)
            Release(pointer);
    }

    private static void Hover(PointerEvent pointer)
    {
        Under.Clear();
        for (var node = pointer.Hit?.Transform; node is not null; node = node.Parent)
            Under.Add(node.SceneObject);
        for (var i = pointer.Entered.Count - 1; i >= 0; i--)
        {
            var left = pointer.Entered[i];
            if (Under.Contains(left))
                continue;
            pointer.Entered.RemoveAt(i);
            Notify<IPointerExit>(left, pointer, static (handler, recorded) => handler.PointerExit(recorded));
        }
        for (var i = 0; i < Under.Count; i++)
        {
            var entered = Under[i];
            if (pointer.Entered.Contains(entered))
                continue;
            pointer.Entered.Add(entered);
            Notify<IPointerEnter>(entered, pointer, static (handler, recorded) => handler.PointerEnter(recorded));
        }
    }

    private static void Press(PointerEvent pointer)
    {
        pointer.PressPosition = pointer.Position;
        pointer.IsDragging = false;
        pointer.Pressed = Ancestor<IPointerDown>(pointer.Hit) ?? pointer.Hit?.SceneObject;
        pointer.ClickTarget = Ancestor<IPointerClick>(pointer.Hit);
        pointer.Dragged = Ancestor<IDrag>(pointer.Hit);
        Notify<IPointerDown>(pointer.Pressed, pointer, static (handler, recorded) => handler.PointerDown(recorded));
    }

    private static void Drag(PointerEvent pointer)
    {
        if (pointer.Dragged is null)
            return;
        var wander = Vector2.Distance(pointer.Position, pointer.PressPosition);
        if (!pointer.IsDragging && wander >= DragThreshold * Canvas.Scale)
        {
            pointer.IsDragging = true;
            if (pointer.ClickTarget != pointer.Dragged)
                pointer.ClickTarget = null;
            Notify<IBeginDrag>(pointer.Dragged, pointer, static (handler, recorded) => handler.BeginDrag(recorded));
        }
        if (pointer.IsDragging && pointer.Delta != Vector2.Zero)
            Notify<IDrag>(pointer.Dragged, pointer, static (handler, recorded) => handler.Drag(recorded));
    }

    private static void Release(PointerEvent pointer)
    {
        var (pressed, dragged, clicked) = (pointer.Pressed, pointer.Dragged, pointer.ClickTarget);
        var (wasDragging, isSame) = (pointer.IsDragging, clicked == Ancestor<IPointerClick>(pointer.Hit));
        (pointer.Pressed, pointer.Dragged, pointer.ClickTarget) = (null, null, null);
        Notify<IPointerUp>(pressed, pointer, static (handler, recorded) => handler.PointerUp(recorded));
        if (isSame)
            Notify<IPointerClick>(clicked, pointer, static (handler, recorded) => handler.PointerClick(recorded));
        if (wasDragging)
            Notify<IEndDrag>(dragged, pointer, static (handler, recorded) => handler.EndDrag(recorded));
        pointer.IsDragging = false;
    }

    /// <summary>The closest object, from the graphic upwards, that has a handler of the kind.</summary>
    private static SceneObject? Ancestor<T>(Graphic? hit)
        where T : class
    {
        for (var node = hit?.Transform; node is not null; node = node.Parent)
            if (node.SceneObject.GetComponent<T>() is not null)
                return node.SceneObject;
        return null;
    }

    private static void Notify<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> call)
        where T : class
    {
        if (target is null || target.IsDestroyed || !target.ActiveInHierarchy)
            return;
        var first = Handlers.Count;
        foreach (var component in target.ComponentList)
            if (component is T && component.Enabled)
                Handlers.Add(component);
        for (var i = first; i < Handlers.Count; i++)
        {
            try
            {
                call((T)Handlers[i], pointer);
            }
            catch (Exception error)
            {
                Log.Error(error, Handlers[i]);
            }
        }
        Handlers.RemoveRange(first, Handlers.Count - first);
    }

    /// <summary>Later children lie above earlier ones, and all of them above their parent.</summary>
    private static Graphic? Find(RectTransform area, Vector3 point)
    {
        for (var i = area.ChildCount - 1; i >= 0; i--)
            if (
                area.Children[i] is RectTransform child
                && child.SceneObject.ActiveSelf
                && Find(child, point) is { } inner
            )
                return inner;
        var components = area.SceneObject.ComponentList;
        for (var i = components.Count - 1; i >= 0; i--)
            if (
                components[i] is Graphic { Enabled: true, RaycastTarget: true } graphic
                && Holds(area, point)
                && CanMeet(area, point)
            )
                return graphic;
        return null;
    }

    private static bool CanMeet(RectTransform area, Vector3 point)
    {
        if (!CanvasGroup.AllowsPointers(area))
            return false;
        for (var node = area.Parent; node is RectTransform outer; node = node.Parent)
            if (
                outer.SceneObject.GetComponent<Mask>() is { Enabled: true } mask
                && Holds(outer, point, mask.Inset) == mask.CutsOut
            )
                return false;
        return true;
    }

    private static bool Holds(RectTransform area, Vector3 point, float inset = 0)
    {
        // Every point maps to the pivot of a rect that is scaled to nothing.
        if (area.LossyScale is { X: 0 } or { Y: 0 })
            return false;
        var local = area.InverseTransformPoint(point);
        return area.Rect.Inset(inset).Contains(new Vector2(local.X, local.Y));
    }

    /// <summary>The point of a canvas's sheet, in the world, that lies under a point of the screen.</summary>
    private static Vector3? ToCanvas(Canvas canvas, Vector2 screenPoint)
    {
        if (canvas.IsOnScreen)
            return new Vector3(screenPoint, 0);
        if (Camera.Main is not { } camera)
            return null;
        var ray = camera.ScreenPointToRay(screenPoint);
        var normal = canvas.Transform.Forward;
        var slope = Vector3.Dot(ray.Direction, normal);
        var distance = slope == 0 ? -1 : Vector3.Dot(canvas.Transform.Position - ray.Origin, normal) / slope;
        return distance > 0 ? ray.Origin + ray.Direction * distance : null;
    }
}
