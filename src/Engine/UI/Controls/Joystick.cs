namespace Engine;

/// <summary>
/// The on-screen joystick. It appears where a finger or the mouse is pressed; keyboard and gamepad drive the same axes.
/// </summary>
public sealed class Joystick : Graphic, IPointerDown, IDrag, IPointerUp
{
    private const float RingSize = 176;
    private const float KnobSize = 80;
    private const float MaxTravel = 56;

    private static readonly CallbackList<Action> TouchStart = new();

    private Vector2 _center;
    private Vector2 _deflection;
    private int? _heldBy;

    static Joystick() =>
        Runtime.OnReset(() =>
        {
            Current = null;
            TouchStart.Clear();
        });

    /// <summary>Raised when a pointer takes hold of the active joystick.</summary>
    public static event Action TouchStarted
    {
        add => TouchStart.Add(value);
        remove => TouchStart.Remove(value);
    }

    /// <summary>The enabled joystick; null if there is no such joystick.</summary>
    public static Joystick? Current { get; private set; }

    public bool IsHeld => _heldBy is not null;

    /// <summary>X is right and Y is up, with a length of at most 1; zero while the joystick is disabled.</summary>
    public Vector2 Axes =>
        !IsActiveAndEnabled ? Vector2.Zero
        : IsHeld ? _deflection
        : ClampToUnit(new Vector2(Input.Horizontal, Input.Vertical));

    public void PointerDown(PointerEvent pointer)
    {
        if (!IsHeld)
            Hold(pointer, pointer.Position);
    }

    public void Drag(PointerEvent pointer)
    {
        if (pointer.PointerId == _heldBy)
            _deflection = ClampToUnit((pointer.Position - _center) / (MaxTravel * Canvas.Scale));
    }

    public void PointerUp(PointerEvent pointer)
    {
        if (pointer.PointerId == _heldBy)
            Release();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Current = this;
        // A drag that began before the joystick appeared, on the start page, steers immediately.
        if (Pointers.TakeOver(SceneObject) is not { } pointer)
            return;
        Hold(pointer, pointer.PressPosition);
        Drag(pointer);
    }

    protected override void WhenDisabled()
    {
        Release();
        if (Current == this)
            Current = null;
        base.WhenDisabled();
    }

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        if (!IsHeld)
            return;
        var local = RectTransform.InverseTransformPoint(new Vector3(_center, 0));
        var center = new Vector2(local.X - RectTransform.Rect.X, RectTransform.Rect.YMax - local.Y);
        var ring = Rect.Around(center, new Vector2(RingSize));
        paint.Box(ring.Inset(-3), 99, UiColors.Ink.WithAlpha(0.2f), UiColors.Ink.WithAlpha(0.3f));
        paint.Box(ring, 99, Color.White.WithAlpha(0.1f), Color.White.WithAlpha(0.16f), Color.White.WithAlpha(0.9f), 4);
        var plain = UiColors.Of(UiRole.Plain);
        var knob = Rect.Around(center + new Vector2(_deflection.X, -_deflection.Y) * MaxTravel, new Vector2(KnobSize));
        paint.Shadow(knob.Moved(0, 6), 99, 8, UiColors.Shade);
        paint.Box(knob.Moved(0, 5), 99, plain.Lip);
        paint.Box(knob.Moved(0, -2), 99, plain.Top, plain.Face, shine: 0.5f);
    }

    private static Vector2 ClampToUnit(Vector2 axes) => axes.LengthSquared() > 1 ? Vector2.Normalize(axes) : axes;

    private void Hold(PointerEvent pointer, Vector2 center)
    {
        _center = center;
        _deflection = Vector2.Zero;
        _heldBy = pointer.PointerId;
        TouchStart.Raise();
    }

    private void Release()
    {
        _heldBy = null;
        _deflection = Vector2.Zero;
    }
}
