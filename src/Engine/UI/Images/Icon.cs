using System.Threading.Tasks;

namespace Engine;

/// <summary>A vector icon built from shapes, sharp at every size.</summary>
public sealed class Icon : Sprite
{
    /// <summary>The width and height of the coordinate space that the shapes use.</summary>
    public const float DesignSize = 32;

    /// <summary>Painted in order.</summary>
    [Serialized]
    private List<IconShape> _shapes = [];

    /// <summary>The background color of an ability's card.</summary>
    [Serialized]
    private Color _card;

    public Color Card => _card;

    /// <summary>
    /// Rasterizes the icon from the top row, with straight alpha. Uses all cores, because a screen full of large icons
    /// is baked within one frame.
    /// </summary>
    internal void Bake(int size, uint[] pixels, int start, int stride) =>
        Parallel.For(
            0,
            size,
            y =>
            {
                for (var x = 0; x < size; x++)
                    pixels[start + y * stride + x] = ColorAt(new Vector2(x + 0.5f, y + 0.5f), size / DesignSize)
                        .ToBytes();
            }
        );

    /// <summary>Composites all shapes at a pixel; each one covers or erases what is below it.</summary>
    private Color ColorAt(Vector2 pixel, float scale)
    {
        var (color, alpha) = (Vector3.Zero, 0f);
        foreach (var shape in _shapes)
        {
            var coverage = Math.Clamp(0.5f - shape.Distance(pixel / scale) * scale, 0, 1);
            if (!shape.Cut)
                coverage *= shape.Color.A;
            color *= 1 - coverage;
            alpha *= 1 - coverage;
            if (shape.Cut)
                continue;
            color += shape.Color.Rgb * coverage;
            alpha += coverage;
        }
        if (alpha > 0)
            color /= alpha;
        return new Color(color.X, color.Y, color.Z, alpha);
    }
}
