namespace Engine;

/// <summary>A picture painted from shapes, sharp at every size.</summary>
public sealed class Icon : Sprite
{
    /// <summary>Width and height of the sheet that the shapes speak of.</summary>
    public const float DesignSize = 32;

    /// <summary>Painted in order.</summary>
    [Serialized]
    private List<IconShape> _shapes = [];

    /// <summary>The colour of an ability's card.</summary>
    [Serialized]
    private Color _card;

    public Color Card => _card;

    /// <summary>Paints the icon, row by row from the top, in straight colours.</summary>
    internal void Bake(int size, Span<uint> pixels, int stride)
    {
        for (var y = 0; y < size; y++)
        for (var x = 0; x < size; x++)
            pixels[y * stride + x] = ColorAt(new Vector2(x + 0.5f, y + 0.5f), size / DesignSize).ToBytes();
    }

    /// <summary>What all shapes together leave at a pixel; each covers what is below it, or cuts it away.</summary>
    private Color ColorAt(Vector2 pixel, float scale)
    {
        var (color, alpha) = (Vector3.Zero, 0f);
        foreach (var shape in _shapes)
        {
            var cover = Math.Clamp(0.5f - shape.Distance(pixel / scale) * scale, 0, 1);
            if (!shape.Cut)
                cover *= shape.Color.A;
            color *= 1 - cover;
            alpha *= 1 - cover;
            if (shape.Cut)
                continue;
            color += shape.Color.Rgb * cover;
            alpha += cover;
        }
        if (alpha > 0)
            color /= alpha;
        return new Color(color.X, color.Y, color.Z, alpha);
    }
}
