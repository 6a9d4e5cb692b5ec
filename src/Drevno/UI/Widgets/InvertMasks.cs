namespace Drevno;

/// <summary>Draws nothing, but cuts its rounded rect out of every <see cref="UIInvertMasked"/> drawn after it on the canvas.</summary>
public sealed class UIInvertMasker : Image
{
    protected override void Paint(UiPaint paint, Vector2 size) => paint.SetHole(new Rect(0, 0, size.X, size.Y), Radius);
}

/// <summary>An image that shows only outside the latest <see cref="UIInvertMasker"/>.</summary>
public sealed class UIInvertMasked : Image
{
    protected override void Paint(UiPaint paint, Vector2 size)
    {
        paint.AvoidHole();
        base.Paint(paint, size);
    }
}
