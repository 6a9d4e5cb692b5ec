namespace Engine;

/// <summary>Part of a ring, clockwise from the top.</summary>
public sealed class Ring : Graphic
{
    [Serialized]
    private float _width = 9;

    /// <summary>How much of the ring shows.</summary>
    [Serialized]
    private float _fillAmount = 1;

    [Serialized]
    private Color _back = Color.White.WithAlpha(0.2f);

    /// <summary>Fills the ring by one of its numbers.</summary>
    [Serialized]
    private Animator? _animator;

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
