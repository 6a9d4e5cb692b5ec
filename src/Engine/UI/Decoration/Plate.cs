namespace Engine;

/// <summary>
/// A raised button background: a face above a darker lip, which moves down when the button is pressed.
/// </summary>
public sealed class Plate : Graphic
{
    private const float ShadowDrop = 5;
    private const float ShadowBlur = 9;

    /// <summary>Selects the plate's colors.</summary>
    [Serialized]
    private UiRole _role;

    /// <summary>The height of the lip; negative derives it from the plate's height.</summary>
    [Serialized]
    private float _lip = -1;

    /// <summary>The corner radius; negative derives it from the plate's height.</summary>
    [Serialized]
    private float _radius = -1;

    [Serialized]
    private bool _shadow = true;

    private Button? _button;
    private bool _isButtonResolved;

    public UiRole Role
    {
        get => _role;
        set => _role = value;
    }

    public float Lip(float height) =>
        _lip >= 0 ? _lip
        : height >= 72 ? 8
        : height >= 52 ? 6
        : 5;

    /// <summary>How far the face moves down for a press amount from 0 to 1.</summary>
    internal float Sink(float press) => (Lip(RectTransform.Size.Y) - 2) * press;

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        if (!_isButtonResolved)
            (_button, _isButtonResolved) = (GetComponent<Button>(), true);
        var isDisabled = _button is { IsInteractable: false };
        var tones = UiColors.Of(isDisabled ? UiRole.Off : _role);
        var lip = Lip(size.Y);
        var radius = _radius >= 0 ? _radius : Math.Min(22, size.Y * 0.3f);
        var pressOffset = isDisabled ? lip - 3 : Sink(_button?.Press ?? 0);
        var highlight = _button?.Light ?? 0;
        var rect = new Rect(0, 0, size.X, size.Y);
        if (_shadow)
            paint.Shadow(rect.Moved(0, ShadowDrop), radius, ShadowBlur, UiColors.Shade);
        if (_button is { IsFocused: true })
            paint.FocusFrame(rect, radius);
        var step = Math.Min(lip, size.Y - 2 * radius - lip);
        paint.Box(new Rect(0, pressOffset + step, size.X, size.Y - pressOffset - step), radius, tones.Lip);
        paint.Box(
            new Rect(0, pressOffset, size.X, size.Y - lip),
            radius,
            Color.Lerp(tones.Top, Color.White, highlight),
            Color.Lerp(tones.Face, Color.White, highlight),
            shine: isDisabled ? 0 : 0.45f
        );
    }
}
