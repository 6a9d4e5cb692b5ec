namespace Engine;

/// <summary>A switch with a knob.</summary>
public sealed class Toggle : Graphic, IFocusable, IPointerClick
{
    private const float MarkSize = 26;

    [Serialized]
    private bool _isOn;

    [Serialized]
    private bool _interactable = true;

    /// <summary>The screen's default control: Enter presses it when nothing has the focus, and a gamepad focuses it.</summary>
    [Serialized]
    private bool _isMain;

    /// <summary>Shown on the knob while it is on.</summary>
    [Serialized]
    private Icon? _mark;

    [Serialized]
    private EngineEvent<bool> _onValueChanged = new();

    private float _knobPosition = -1;

    public EngineEvent<bool> OnValueChanged => _onValueChanged;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
                return;
            _isOn = value;
            _onValueChanged.Invoke(value);
        }
    }

    public bool AcceptsInput => _interactable && CanvasGroup.AllowsInput(Transform);

    bool IFocusable.IsMain => _isMain;

    public void PointerClick(PointerEvent pointer) => Press();

    public void Press()
    {
        if (AcceptsInput)
            IsOn = !_isOn;
    }

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        var goal = _isOn ? 1 : 0;
        _knobPosition = _knobPosition < 0 ? goal : MathUtil.MoveTowards(_knobPosition, goal, Time.UnscaledDelta * 8);
        var (off, on) = (UiColors.Of(UiRole.Off), UiColors.Of(UiRole.Go));
        if (Focus.IsOn(this))
            paint.FocusFrame(new Rect(0, 0, size.X, size.Y), size.Y * 0.34f);
        paint.Box(
            new Rect(0, 0, size.X, size.Y),
            size.Y * 0.34f,
            Color.Lerp(off.Lip, on.Lip, _knobPosition),
            Color.Lerp(off.Face, on.Face, _knobPosition)
        );
        var plain = UiColors.Of(UiRole.Plain);
        var knob = new Rect(4 + (size.X - 52) * _knobPosition, 3, 44, size.Y - 4);
        paint.Box(knob.Moved(0, 2), 14, plain.Lip);
        paint.Box(knob with { Height = knob.Height - 5 }, 14, plain.Top, plain.Face, shine: 0.45f);
        if (_mark is not null)
            paint.Icon(_mark, knob.Center - new Vector2(0, 2), MarkSize, on.Lip.WithAlpha(_knobPosition));
    }
}
