namespace Engine;

/// <summary>A radial progress ring that fills clockwise from the top.</summary>
public sealed class Ring : Graphic
{
    [Serialized]
    private float _width = 9;

    /// <summary>The filled fraction, 0 to 1.</summary>
    [Serialized]
    private float _fillAmount = 1;

    /// <summary>The color of the unfilled track.</summary>
    [Serialized]
    private Color _back = Color.White.WithAlpha(0.2f);

    /// <summary>When set, one of its float parameters drives the fill.</summary>
    [Serialized]
    private Animator? _animator;

    /// <summary>The name of the animator parameter.</summary>
    [Serialized]
    private string _value = "";

    public float FillAmount
    {
        get => _fillAmount;
        set => _fillAmount = Math.Clamp(MathUtil.Finite(value, _fillAmount), 0, 1);
    }

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        if (_value.Length > 0 && Alive(_animator))
            FillAmount = _animator.GetFloat(_value);
        var radius = (Math.Min(size.X, size.Y) - _width) / 2;
        if (_back.A > 0)
            paint.Arc(size / 2, radius, _width, 0, 360, _back);
        if (_fillAmount > 0)
            paint.Arc(size / 2, radius, _width, 0, 360 * _fillAmount, Color, round: true);
    }
}
