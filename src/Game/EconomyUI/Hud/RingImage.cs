namespace Game;

/// <summary>An image that shows its fill as a ring, clockwise from the top, in another color once little is left.</summary>
public sealed class RingImage : Image
{
    /// <summary>In canvas units.</summary>
    [Serialized]
    private float _width = 9;

    [Serialized]
    private Color _backColor;

    [Serialized]
    private Color _lowColor;

    /// <summary>Fill below which the low color is used.</summary>
    [Serialized]
    private float _lowFraction;

    protected override void Paint(UiPaint paint, Vector2 size)
    {
        var radius = (Math.Min(size.X, size.Y) - _width) / 2;
        paint.Arc(size / 2, radius, _width + 6, 0, 360, _backColor);
        if (FillAmount > 0)
            paint.Arc(
                size / 2,
                radius,
                _width,
                0,
                360 * FillAmount,
                FillAmount < _lowFraction ? _lowColor : Color,
                round: true
            );
    }
}
