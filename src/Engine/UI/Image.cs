namespace Engine;

/// <summary>A sprite, or a plain coloured rectangle without one.</summary>
public sealed class Image : Graphic
{
    [Serialized]
    private Sprite? _sprite;

    [Serialized]
    private PaintMode _mode;

    /// <summary>How much of it shows, from the left.</summary>
    [Serialized]
    private float _fillAmount = 1;

    [Serialized]
    private float _radius;

    public Sprite? Sprite
    {
        get => _sprite;
        set => _sprite = value;
    }

    public float FillAmount
    {
        get => _fillAmount;
        set => _fillAmount = float.IsFinite(value) ? Math.Clamp(value, 0, 1) : _fillAmount;
    }

    public PaintMode Mode
    {
        get => _mode;
        set => _mode = value;
    }

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        var box = new Rect(0, 0, size.X, size.Y);
        paint.Mode = _mode;
        if (_mode == PaintMode.Multiplied)
            paint.Multiply(box, Colour);
        else if (_sprite is Icon icon)
            paint.Icon(icon, size / 2, Math.Min(size.X, size.Y), Colour);
        else if (_sprite?.Texture is { } texture)
            paint.Picture(
                texture,
                box with
                {
                    Width = size.X * _fillAmount,
                },
                Colour,
                _radius,
                new Rect(0, 0, _fillAmount, 1)
            );
        else
            paint.Box(box, _radius, Colour, Colour, filled: _fillAmount < 1 ? size.X * _fillAmount : -1);
    }
}
