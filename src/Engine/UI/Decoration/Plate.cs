namespace Engine;

/// <summary>A toy block: a face that stands on a darker lip and sinks when the button on it is pressed.</summary>
public sealed class Plate : Graphic
{
    private const float ShadowDrop = 5;
    private const float ShadowBlur = 9;

    [Serialized]
    private UiRole _role;

    /// <summary>Height of the lip; left out, it follows from the plate's height.</summary>
    [Serialized]
    private float _lip = -1;

    /// <summary>Corner radius; left out, it follows from the plate's height.</summary>
    [Serialized]
    private float _radius = -1;

    [Serialized]
    private bool _shadow = true;

    private Button? _button;
    private bool _hasLooked;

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

    /// <summary>How far the face goes down for a press from 0 to 1.</summary>
    internal float Sink(float press) => (Lip(RectTransform.Size.Y) - 2) * press;

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        if (!_hasLooked)
            (_button, _hasLooked) = (GetComponent<Button>(), true);
        var isOff = _button is { IsInteractable: false };
        var tones = UiColors.Of(isOff ? UiRole.Off : _role);
        var lip = Lip(size.Y);
        var radius = _radius >= 0 ? _radius : Math.Min(22, size.Y * 0.3f);
        var sunk = isOff ? lip - 3 : Sink(_button?.Press ?? 0);
        var lift = _button?.Light ?? 0;
        var whole = new Rect(0, 0, size.X, size.Y);
        if (_shadow)
            paint.Shadow(whole.Moved(0, ShadowDrop), radius, ShadowBlur, UiColors.Shade);
        if (_button is { IsFocused: true })
            paint.FocusFrame(whole, radius);
        var step = Math.Min(lip, size.Y - 2 * radius - lip);
        paint.Box(new Rect(0, sunk + step, size.X, size.Y - sunk - step), radius, tones.Lip);
        paint.Box(
            new Rect(0, sunk, size.X, size.Y - lip),
            radius,
            Color.Lerp(tones.Top, Color.White, lift),
            Color.Lerp(tones.Face, Color.White, lift),
            shine: isOff ? 0 : 0.45f
        );
    }
}
