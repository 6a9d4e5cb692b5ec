namespace Engine;

/// <summary>Draws a sprite, or a solid rectangle without one.</summary>
public class Image : Graphic
{
    private const int MaxSegments = 6;
    private const float TickWidth = 2;

    /// <summary>An icon or a texture; null for a plain rectangle.</summary>
    [Serialized]
    private Sprite? _sprite;

    [Serialized]
    private PaintMode _mode;

    /// <summary>The visible fraction, from the left.</summary>
    [Serialized]
    private float _fillAmount = 1;

    /// <summary>The corner radius, in canvas units.</summary>
    [Serialized]
    private float _radius;

    /// <summary>
    /// Fills the rectangle to the material's "_Percent", with tick marks for its "_Steps" or for round multiples of
    /// them.
    /// </summary>
    [Serialized]
    private Material? _material;

    public Sprite? Sprite
    {
        get => _sprite;
        set => _sprite = value;
    }

    public float FillAmount
    {
        get => _fillAmount;
        set => _fillAmount = Math.Clamp(MathUtil.Finite(value, _fillAmount), 0, 1);
    }

    public Material? Material
    {
        get => _material;
        set => _material = value;
    }

    protected float Radius => _radius;

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        var box = new Rect(0, 0, size.X, size.Y);
        paint.Mode = _mode;
        if (_mode == PaintMode.Multiplied)
            paint.Multiply(box, Color);
        else if (_sprite is Icon icon)
            paint.Icon(icon, size / 2, Math.Min(size.X, size.Y), Color);
        else if (_sprite?.Texture is { } texture)
            paint.Textured(
                texture,
                box with
                {
                    Width = size.X * _fillAmount,
                },
                Color,
                _radius,
                new Rect(0, 0, _fillAmount, 1)
            );
        else if (Alive(_material))
            PaintSteps(paint, box, _material.GetFloat("_Percent"), _material.GetFloat("_Steps"));
        else
            paint.Box(box, _radius, Color, Color, filled: _fillAmount < 1 ? size.X * _fillAmount : -1);
    }

    private void PaintSteps(UiPaint paint, Rect box, float percent, float steps)
    {
        paint.Box(box, _radius, Color, Color, shine: 0.4f, filled: box.Width * percent);
        // Widens the interval to 1, 2, 5, 10, 20, 50 ... steps until there are few enough segments.
        var interval = 1;
        for (var i = 0; steps / interval > MaxSegments; i++)
            interval = i % 3 == 1 ? interval / 2 * 5 : interval * 2;
        for (float tick = interval; tick < steps; tick += interval)
            paint.Box(
                new Rect(box.Width * tick / steps - TickWidth / 2, 0, TickWidth, box.Height),
                0,
                UiColors.Ink.WithAlpha(Color.A)
            );
    }
}
