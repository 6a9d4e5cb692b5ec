/*
 * Run is the per-frame entry: it feeds the mouse, then each additional finger, through hit test,
 * hover, scroll, press, drag and release, in that order. What must survive between frames, such as
 * the pressed and dragged objects, lives in the PointerEvent of each pointer. Hit tests go from
 * the topmost canvas down through its children, and the graphic found is the start of a walk up to
 * the closest object with a fitting handler. Handlers run in the middle of this and may change the
 * scene, so targets are checked again just before each call.
 */
namespace Engine;

/// <summary>
/// Raycasts the mouse and touches against the canvases and dispatches pointer events once per frame, even while the
/// game is paused.
/// </summary>
public static class Pointers
{
    /// <summary>Pixels that a press may move and still count as a click, at scale 1.</summary>
    private const float DragThreshold = 10;

    /// <summary>
    /// Entries stay until the reset, so a finger ID that returns gets its old object, including its
    /// last click.
    /// </summary>
    private static readonly List<PointerEvent> ActivePointers = [];
    /// <summary>
    /// Used as a stack: a handler that causes another Notify appends above the entries still being
    /// called.
    /// </summary>
    private static readonly List<object> Handlers = [];
    private static readonly List<SceneObject> Hovered = [];

    static Pointers() => Runtime.OnReset(ActivePointers.Clear);

    /// <summary>Whether any pointer is over a raycast target, in which case clicks don't reach the level.</summary>
    public static bool IsOverUi => ActivePointers.Exists(static pointer => pointer.Hit is not null);

    /// <summary>The topmost graphic at a screen point; null where pointers pass through to the level.</summary>
    public static Graphic? Find(Vector2 screenPoint)
    {
        // Later canvases are on top, so the search runs backwards and ends at the lowest one that
        // is shown.
        for (int i = Canvas.All.Count - 1, lowest = Canvas.LowestShown; i >= lowest; i--)
        {
            var canvas = Canvas.All[i];
            if (ToCanvas(canvas, screenPoint) is { } point && Find(canvas.RectTransform, point) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Converts a screen point to a rect's local space.</summary>
    internal static Vector3? PointOn(RectTransform rect, Vector2 screenPoint) =>
        rect.SceneObject.GetComponentInParent<Canvas>() is { } canvas && ToCanvas(canvas, screenPoint) is { } point
            ? rect.InverseTransformPoint(point)
            : null;

    /// <summary>
    /// Transfers to the target a pointer whose pressed object was destroyed or deactivated; null if there is no such
    /// pointer.
    /// </summary>
    internal static PointerEvent? TakeOver(SceneObject target)
    {
        var pointer = ActivePointers.Find(static pointer =>
            pointer.Pressed is { } pressed && (pressed.IsDestroyed || !pressed.ActiveInHierarchy)
        );
        // Without a click target, the coming release raises no click on the new object. IsDragging
        // is kept, so a drag under way continues there without another BeginDrag.
        if (pointer is not null)
            (pointer.Pressed, pointer.Dragged, pointer.ClickTarget) = (target, target, null);
        return pointer;
    }

    internal static void Run()
    {
        foreach (var pointer in ActivePointers)
            pointer.LastClick.Tick();
        // The first finger acts as the mouse, so only additional fingers get their own pointers.
        Run(Get(0), Input.MousePosition, Input.IsDown(MouseButton.Left), Input.WasPressed(MouseButton.Left));
        var touches = Input.Touches;
        for (var i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            if (touch.FingerId == 0)
                continue;
            var pointer = Get(touch.FingerId);
            var isDown = touch.Phase is not (TouchPhase.Ended or TouchPhase.Canceled);
            // An ended touch passes through with Hit still set, because Release compares it with
            // the click target; clearing Hit earlier would lose the click.
            Run(pointer, touch.Position, isDown, touch.Phase == TouchPhase.Began);
            if (isDown)
                continue;
            // A lifted finger hovers over nothing.
            pointer.Hit = null;
            Hover(pointer);
        }
    }

    private static PointerEvent Get(int id)
    {
        foreach (var pointer in ActivePointers)
            if (pointer.PointerId == id)
                return pointer;
        var created = new PointerEvent { PointerId = id };
        ActivePointers.Add(created);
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
            Notify<IScroll>(Ancestor<IScroll>(pointer.Hit), pointer, static (handler, data) => handler.Scroll(data));
        // Press comes before the release check, so a tap that begins and ends within one frame
        // still gets both.
        if (wasPressed)
            Press(pointer);
        Drag(pointer);
        if (!isDown && pointer.Pressed is not null)
            Release(pointer);
    }

    private static void Hover(PointerEvent pointer)
    {
        Hovered.Clear();
        for (var node = pointer.Hit?.Transform; node is not null; node = node.Parent)
            Hovered.Add(node.SceneObject);
        // Exits come before enters. Objects in both chains get neither, so moving between two
        // children of a panel doesn't leave the panel. The loop runs backwards because it removes
        // entries.
        for (var i = pointer.Entered.Count - 1; i >= 0; i--)
        {
            var exited = pointer.Entered[i];
            if (Hovered.Contains(exited))
                continue;
            pointer.Entered.RemoveAt(i);
            Notify<IPointerExit>(exited, pointer, static (handler, data) => handler.PointerExit(data));
        }
        for (var i = 0; i < Hovered.Count; i++)
        {
            var entered = Hovered[i];
            if (pointer.Entered.Contains(entered))
                continue;
            pointer.Entered.Add(entered);
            Notify<IPointerEnter>(entered, pointer, static (handler, data) => handler.PointerEnter(data));
        }
    }

    private static void Press(PointerEvent pointer)
    {
        var clicked = Ancestor<IPointerClick>(pointer.Hit);
        // Must compare before PressPosition is overwritten below. A press far from the last one is
        // no double press: at scale 2, 20 pixels are enough to allow it.
        if (Vector2.Distance(pointer.Position, pointer.PressPosition) >= DragThreshold * Canvas.Scale)
            pointer.LastClick.Forget();
        if (clicked is not null && !pointer.LastClick.AllowsPress(clicked))
            return;
        pointer.PressPosition = pointer.Position;
        pointer.IsDragging = false;
        // Falls back to the graphic's own object, so that a press on any graphic is tracked until
        // release and TakeOver can find it.
        pointer.Pressed = Ancestor<IPointerDown>(pointer.Hit) ?? pointer.Hit?.SceneObject;
        pointer.ClickTarget = clicked;
        pointer.Dragged = Ancestor<IDrag>(pointer.Hit);
        Notify<IPointerDown>(pointer.Pressed, pointer, static (handler, data) => handler.PointerDown(data));
    }

    private static void Drag(PointerEvent pointer)
    {
        if (pointer.Dragged is null)
            return;
        var dragDistance = Vector2.Distance(pointer.Position, pointer.PressPosition);
        if (!pointer.IsDragging && dragDistance >= DragThreshold * Canvas.Scale)
        {
            pointer.IsDragging = true;
            // Dragging a list by a button in it cancels the button's click, while an object that
            // handles both click and drag keeps its click.
            if (pointer.ClickTarget != pointer.Dragged)
                pointer.ClickTarget = null;
            Notify<IBeginDrag>(pointer.Dragged, pointer, static (handler, data) => handler.BeginDrag(data));
        }
        if (pointer.IsDragging && pointer.Delta != Vector2.Zero)
            Notify<IDrag>(pointer.Dragged, pointer, static (handler, data) => handler.Drag(data));
    }

    private static void Release(PointerEvent pointer)
    {
        // Copied and cleared before any handler runs, so a handler that deactivates the pressed
        // object and calls TakeOver doesn't get this finished press.
        var (pressed, dragged, clicked) = (pointer.Pressed, pointer.Dragged, pointer.ClickTarget);
        var (wasDragging, isSame) = (pointer.IsDragging, clicked == Ancestor<IPointerClick>(pointer.Hit));
        (pointer.Pressed, pointer.Dragged, pointer.ClickTarget) = (null, null, null);
        Notify<IPointerUp>(pressed, pointer, static (handler, data) => handler.PointerUp(data));
        // isSame is also true when both sides are null, hence the extra check.
        if (isSame && clicked is not null)
            pointer.LastClick.Remember(clicked);
        if (isSame)
            Notify<IPointerClick>(clicked, pointer, static (handler, data) => handler.PointerClick(data));
        if (wasDragging)
            Notify<IEndDrag>(dragged, pointer, static (handler, data) => handler.EndDrag(data));
        // Reset last, so the up, click and end handlers can still see that this was a drag.
        pointer.IsDragging = false;
    }

    /// <summary>The closest object, starting at the graphic and going up, that has a handler of the type.</summary>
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
        // An earlier handler in the same frame may have destroyed or deactivated the target.
        if (target is null || target.IsDestroyed || !target.ActiveInHierarchy)
            return;
        // Handlers are collected first, so they may add or remove components while being called.
        var first = Handlers.Count;
        foreach (var component in target.ComponentList)
            if (component is T && component.Enabled)
                Handlers.Add(component);
        for (var i = first; i < Handlers.Count; i++)
        {
            // Caught one by one, so a failing handler neither stops the others nor skips the
            // cleanup of the shared list.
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

    /// <summary>Later children are on top of earlier ones, and all children are on top of their parent.</summary>
    private static Graphic? Find(RectTransform rect, Vector3 point)
    {
        // Children are searched even when the point is outside this rect, since they may extend
        // beyond it.
        for (var i = rect.ChildCount - 1; i >= 0; i--)
            if (
                rect.Children[i] is RectTransform child
                && child.SceneObject.ActiveSelf
                && Find(child, point) is { } inner
            )
                return inner;
        var components = rect.SceneObject.ComponentList;
        for (var i = components.Count - 1; i >= 0; i--)
            if (
                components[i] is Graphic { Enabled: true, RaycastTarget: true } graphic
                && Contains(rect, point)
                && IsHittable(rect, point)
            )
                return graphic;
        return null;
    }

    private static bool IsHittable(RectTransform rect, Vector3 point)
    {
        if (!CanvasGroup.AllowsPointers(rect))
            return false;
        // A normal mask rejects points outside it, one that cuts out rejects points inside.
        // Starting at the parent means that a mask doesn't clip its own object's graphic.
        for (var node = rect.Parent; node is RectTransform outer; node = node.Parent)
            if (
                outer.SceneObject.GetComponent<Mask>() is { Enabled: true } mask
                && Contains(outer, point, mask.Inset) == mask.CutsOut
            )
                return false;
        return true;
    }

    private static bool Contains(RectTransform rect, Vector3 point, float inset = 0)
    {
        // Every point maps to the pivot of a rect with zero scale.
        if (rect.LossyScale is { X: 0 } or { Y: 0 })
            return false;
        var local = rect.InverseTransformPoint(point);
        return rect.Rect.Inset(inset).Contains(new Vector2(local.X, local.Y));
    }

    /// <summary>The world position on a canvas's plane under a screen point.</summary>
    private static Vector3? ToCanvas(Canvas canvas, Vector2 screenPoint)
    {
        // On-screen canvases use screen pixels as world units.
        if (canvas.IsOnScreen)
            return new Vector3(screenPoint, 0);
        if (Camera.Main is not { } camera)
            return null;
        var ray = camera.ScreenPointToRay(screenPoint);
        var normal = canvas.Transform.Forward;
        var slope = Vector3.Dot(ray.Direction, normal);
        // Intersects the ray with the canvas plane. From z -10 looking along +z at a plane at z 0,
        // it is 10 / 1 = 10; a flipped normal gives -10 / -1, the same. A parallel ray gets -1
        // and, like a plane behind the camera, yields null.
        var distance = slope == 0 ? -1 : Vector3.Dot(canvas.Transform.Position - ray.Origin, normal) / slope;
        return distance > 0 ? ray.Origin + ray.Direction * distance : null;
    }
}
