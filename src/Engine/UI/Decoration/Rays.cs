namespace Engine;

/// <summary>Slowly rotating light rays behind a reward.</summary>
public sealed class Rays : Graphic
{
    [Serialized]
    private int _count = 10;

    [Serialized]
    private float _degreesPerSecond = 12;

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        var radius = Math.Min(size.X, size.Y) / 2;
        var rotation = (float)(Time.UnscaledNow * _degreesPerSecond % 360);
        for (var i = 0; i < _count; i++)
        {
            var from = rotation + i * 360f / _count;
            paint.Arc(size / 2, radius / 2, radius, from, from + 180f / _count, Color, fading: true);
        }
    }
}
