namespace Engine;

/// <summary>The one stick on the screen. It appears where a finger or the mouse goes down; keyboard and pad drive the same axes.</summary>
public sealed class Joystick : Graphic, IPointerDown, IDrag, IPointerUp
{
    private const float Ring = 176;
    private const float Knob = 80;
    private const float Reach = 56;

    private static readonly CallbackList<Action> TouchStart = new();

    private Vector2 _middle;
    private Vector2 _pulled;

    static Joystick() =>
        Runtime.OnReset(() =>
        {
            Current = null;
            TouchStart.Clear();
        });

    /// <summary>A finger went down on the area of whichever stick shows.</summary>
    public static event Action TouchStarted
    {
        add => TouchStart.Add(value);
        remove => TouchStart.Remove(value);
    }

    /// <summary>The enabled one; none while no stick shows.</summary>
    public static Joystick? Current { get; private set; }

    public bool IsHeld { get; private set; }

    /// <summary>Right and up, never longer than 1; zero while the stick is hidden.</summary>
    public Vector2 Axes =>
        !IsActiveAndEnabled ? Vector2.Zero
        : IsHeld ? _pulled
        : Limited(new Vector2(Input.Horizontal, Input.Vertical));

    public float Horizontal => Axes.X;

    public float Vertical => Axes.Y;

    public void PointerDown(PointerEvent pointer) => Hold(pointer.Position);

    public void Drag(PointerEvent pointer)
    {
        if (IsHeld)
            _pulled = Limited((pointer.Position - _middle) / (Reach * Canvas.Scale));
    }

    public void PointerUp(PointerEvent pointer) => LetGo();

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Current = this;
        // Whoever drags before the stick shows, on the page that goes when play starts, steers at once.
        if (Pointers.TakeOver(SceneObject) is not { } pointer)
            return;
        Hold(pointer.PressPosition);
        Drag(pointer);
    }

    protected override void WhenDisabled()
    {
        LetGo();
        if (Current == this)
            Current = null;
        base.WhenDisabled();
    }

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        if (!IsHeld)
            return;
        var local = RectTransform.InverseTransformPoint(new Vector3(_middle, 0));
        var middle = new Vector2(local.X - RectTransform.Rect.X, RectTransform.Rect.YMax - local.Y);
        var ring = Rect.Around(middle, new Vector2(Ring));
        paint.Box(ring.Inset(-3), 99, UiColors.Ink.WithAlpha(0.2f), UiColors.Ink.WithAlpha(0.3f));
        paint.Box(ring, 99, Color.White.WithAlpha(0.1f), Color.White.WithAlpha(0.16f), Color.White.WithAlpha(0.9f), 4);
        var plain = UiColors.Of(UiRole.Plain);
        var knob = Rect.Around(middle + new Vector2(_pulled.X, -_pulled.Y) * Reach, new Vector2(Knob));
        paint.Shadow(knob.Moved(0, 6), 99, 8, UiColors.Shade);
        paint.Box(knob.Moved(0, 5), 99, plain.Lip);
        paint.Box(knob.Moved(0, -2), 99, plain.Top, plain.Face, shine: 0.5f);
    }

    private static Vector2 Limited(Vector2 axes) => axes.LengthSquared() > 1 ? Vector2.Normalize(axes) : axes;

    private void Hold(Vector2 middle)
    {
        _middle = middle;
        _pulled = Vector2.Zero;
        IsHeld = true;
        TouchStart.Raise();
    }

    private void LetGo()
    {
        IsHeld = false;
        _pulled = Vector2.Zero;
    }
}
