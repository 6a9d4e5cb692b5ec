namespace Engine;

/// <summary>A box in two colours by turns, with a frame: for what only stands in for something else.</summary>
public sealed class Stripes : Graphic
{
    [Serialized]
    private Color _stripe = Color.White;

    /// <summary>From one stripe to the next.</summary>
    [Serialized]
    private float _period = 72;

    [Serialized]
    private Color _frame = Color.Clear;

    [Serialized]
    private float _frameWidth;

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        var whole = new Rect(0, 0, size.X, size.Y);
        paint.Box(whole, 0, Color, Color, _stripe, stripe: _period);
        if (_frameWidth > 0)
            paint.Box(whole, 0, Color.Clear, Color.Clear, _frame, _frameWidth);
    }
}
