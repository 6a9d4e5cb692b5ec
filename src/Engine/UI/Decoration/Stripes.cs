namespace Engine;

/// <summary>A striped, framed box that marks a placeholder.</summary>
public sealed class Stripes : Graphic
{
    [Serialized]
    private Color _stripe = Color.White;

    /// <summary>The distance between stripes, in canvas units.</summary>
    [Serialized]
    private float _period = 72;

    [Serialized]
    private Color _frame = Color.Clear;

    [Serialized]
    private float _frameWidth;

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        var rect = new Rect(0, 0, size.X, size.Y);
        paint.Box(rect, 0, Color, Color, _stripe, stripe: _period);
        if (_frameWidth > 0)
            paint.Box(rect, 0, Color.Clear, Color.Clear, _frame, _frameWidth);
    }
}
