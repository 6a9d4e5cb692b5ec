/*
 * Projects points or a part's box to a rectangle on screen, for cheap tests of size and overlap.
 * Both Around overloads end in the same loop, and the constructor limits the result to the screen.
 * The result errs toward too large, since a rounded box is measured by its sharp corners.
 */
namespace Engine;

/// <summary>The bounding rectangle of something on screen, in clip space, which runs from -1 to 1.</summary>
internal readonly struct ScreenRect
{
    private static readonly ScreenRect Whole = new(-Vector2.One, Vector2.One);

    private readonly Vector2 _min;
    private readonly Vector2 _max;

    /// <summary>
    /// Only the outer side of each bound is limited, so x from 2 to 3 becomes 2 to 1, and such an
    /// inverted rectangle overlaps nothing.
    /// </summary>
    private ScreenRect(Vector2 min, Vector2 max) =>
        (_min, _max) = (Vector2.MaxNative(min, -Vector2.One), Vector2.MinNative(max, Vector2.One));

    /// <summary>As a fraction of the screen.</summary>
    public float Area => (_max.X - _min.X) * (_max.Y - _min.Y) / 4;

    public static ScreenRect Around(ReadOnlySpan<Vector4> points, in Matrix4x4 viewProjection)
    {
        var (min, max) = (new Vector4(float.MaxValue), new Vector4(float.MinValue));
        foreach (var point in points)
        {
            var clip = Vector4.Transform(point, viewProjection);
            // A point level with or behind the eye has no usable projection, so the whole screen
            // stands in.
            if (clip.W <= 0)
                return Whole;
            clip /= clip.W;
            (min, max) = (Vector4.MinNative(min, clip), Vector4.MaxNative(max, clip));
        }
        return new ScreenRect(min.AsVector2(), max.AsVector2());
    }

    public static ScreenRect Around(in Part part, in Matrix4x4 viewProjection)
    {
        var (x, y, z) = (part.Axis(0) * part.Half.X, part.Axis(1) * part.Half.Y, part.Axis(2) * part.Half.Z);
        var (low, high) = (new Vector4(part.Center, 1) - y, new Vector4(part.Center, 1) + y);
        return Around(
            [
                low - x - z,
                low - x + z,
                low + x - z,
                low + x + z,
                high - x - z,
                high - x + z,
                high + x - z,
                high + x + z,
            ],
            viewProjection
        );
    }

    public bool Overlaps(in ScreenRect other) =>
        Vector2.LessThanOrEqualAll(Vector2.MaxNative(_min, other._min), Vector2.MinNative(_max, other._max));
}
