namespace Engine;

/// <summary>Shows a texture.</summary>
public sealed class RawImage : Graphic
{
    [field: Serialized]
    public Texture? Texture { get; set; }

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        var box = new Rect(0, 0, size.X, size.Y);
        if (Texture is not null)
            paint.Textured(Texture, box, Color);
        else
            paint.Box(box, 0, Color);
    }
}
