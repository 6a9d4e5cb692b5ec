namespace Engine;

/// <summary>A bar that shows a value and, when interactable, lets the player set it.</summary>
public sealed class Slider : Graphic, IFocusable, IPointerDown, IDrag
{
    [Serialized]
    private float _minValue;

    [Serialized]
    private float _maxValue = 1;

    [Serialized]
    private float _value;

    [Serialized]
    private bool _interactable = true;

    [Serialized]
    private UiRole _role = UiRole.Go;

    [Serialized]
    private EngineEvent<float> _onValueChanged = new();

    public EngineEvent<float> OnValueChanged => _onValueChanged;

    public float Value
    {
        get => _value;
        set
        {
            var clamped = Math.Clamp(MathUtil.Finite(value, _value), _minValue, Math.Max(_minValue, _maxValue));
            if (clamped == _value)
                return;
            _value = clamped;
            _onValueChanged.Invoke(clamped);
        }
    }

    public bool AcceptsInput => _interactable && CanvasGroup.AllowsInput(Transform);

    void IFocusable.Press() { }

    /// <summary>Steps by a tenth of the range.</summary>
    public bool TakesStep(int direction)
    {
        Value += direction * (_maxValue - _minValue) / 10;
        return true;
    }

    public void PointerDown(PointerEvent pointer) => SetFromPointer(pointer);

    public void Drag(PointerEvent pointer) => SetFromPointer(pointer);

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        var rect = new Rect(0, 0, size.X, size.Y);
        var tones = UiColors.Of(_role);
        var fraction = MathUtil.InverseLerp(_minValue, _maxValue, _value);
        if (Focus.IsOn(this))
            paint.Box(rect.Inset(-10), size.Y * 0.36f + 10, Color.White);
        paint.Box(rect.Inset(-4), size.Y * 0.36f + 4, UiColors.Ink);
        paint.Box(rect, size.Y * 0.36f, new Color(0.29f, 0.31f, 0.49f));
        paint.Box(rect, size.Y * 0.36f, tones.Top, tones.Face, shine: 0.4f, filled: size.X * fraction);
    }

    private void SetFromPointer(PointerEvent pointer)
    {
        if (!AcceptsInput || Pointers.PointOn(RectTransform, pointer.Position) is not { } local)
            return;
        Value = MathUtil.Lerp(
            _minValue,
            _maxValue,
            (local.X - RectTransform.Rect.X) / Math.Max(1, RectTransform.Rect.Width)
        );
    }
}
