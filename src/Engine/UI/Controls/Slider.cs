namespace Engine;

/// <summary>A bar that shows a value and, when it may be touched, sets it.</summary>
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

    public float MinValue
    {
        get => _minValue;
        set => _minValue = value;
    }

    public float MaxValue
    {
        get => _maxValue;
        set => _maxValue = value;
    }

    public float Value
    {
        get => _value;
        set
        {
            var held = Math.Clamp(MathUtil.Finite(value, _value), _minValue, Math.Max(_minValue, _maxValue));
            if (held == _value)
                return;
            _value = held;
            _onValueChanged.Invoke(held);
        }
    }

    public bool AcceptsInput => _interactable && CanvasGroup.AllowsInput(Transform);

    void IFocusable.Press() { }

    /// <summary>By a tenth of the way.</summary>
    public bool TakesStep(int way)
    {
        Value += way * (_maxValue - _minValue) / 10;
        return true;
    }

    public void PointerDown(PointerEvent pointer) => Take(pointer);

    public void Drag(PointerEvent pointer) => Take(pointer);

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        var whole = new Rect(0, 0, size.X, size.Y);
        var tones = UiColors.Of(_role);
        var share = MathUtil.InverseLerp(_minValue, _maxValue, _value);
        if (Focus.IsOn(this))
            paint.Box(whole.Inset(-10), size.Y * 0.36f + 10, Color.White);
        paint.Box(whole.Inset(-4), size.Y * 0.36f + 4, UiColors.Ink);
        paint.Box(whole, size.Y * 0.36f, new Color(0.29f, 0.31f, 0.49f));
        paint.Box(whole, size.Y * 0.36f, tones.Top, tones.Face, shine: 0.4f, filled: size.X * share);
    }

    private void Take(PointerEvent pointer)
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
