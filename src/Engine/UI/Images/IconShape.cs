namespace Engine;

/// <summary>
/// One shape of an icon, in a 32 by 32 space with Y down. Exactly one of the first five fields is set.
/// </summary>
public sealed class IconShape
{
    /// <summary>Center x, y, radius.</summary>
    [Serialized, Word("disc")]
    private float[] _disc = [];

    /// <summary>Center x, y, width, height.</summary>
    [Serialized, Word("box")]
    private float[] _box = [];

    /// <summary>The points of a polyline: x, y, ...</summary>
    [Serialized, Word("line")]
    private float[] _line = [];

    /// <summary>The vertices of a polygon: x, y, ...</summary>
    [Serialized, Word("poly")]
    private float[] _poly = [];

    /// <summary>Center x, y, radius, and the start and end angles in degrees clockwise from the top.</summary>
    [Serialized, Word("arc")]
    private float[] _arc = [];

    [Serialized, Word("color")]
    private Color _color = Color.White;

    /// <summary>Thickness of a line or arc; on the other shapes, draws only an outline this thick.</summary>
    [Serialized, Word("width")]
    private float _width;

    /// <summary>A box's corner radius; a polygon grows outward by it.</summary>
    [Serialized, Word("round")]
    private float _round;

    /// <summary>A box's rotation in degrees clockwise.</summary>
    [Serialized, Word("turn")]
    private float _turn;

    /// <summary>Also draws the shape mirrored about the vertical center line.</summary>
    [Serialized, Word("mirror")]
    private bool _mirror;

    /// <summary>Erases what is below instead of painting.</summary>
    [Serialized, Word("cut")]
    private bool _cut;

    public Color Color => _color;

    public bool Cut => _cut;

    /// <summary>The signed distance to the shape's edge, negative inside.</summary>
    internal float Distance(Vector2 point)
    {
        var distance = UnmirroredDistance(point);
        return _mirror
            ? Math.Min(distance, UnmirroredDistance(new Vector2(Icon.DesignSize - point.X, point.Y)))
            : distance;
    }

    private float UnmirroredDistance(Vector2 point)
    {
        if (_disc.Length > 0)
            return Outline(Vector2.Distance(point, At(_disc, 0)) - _disc[2]);
        if (_box.Length > 0)
            return Outline(Box(point - At(_box, 0)));
        if (_line.Length > 0)
            return Path(point, _line, isClosed: false) - _width / 2;
        if (_poly.Length > 0)
            return Outline((IsInside(point, _poly) ? -1 : 1) * Path(point, _poly, isClosed: true) - _round);
        return _arc.Length > 0 ? Arc(point) - _width / 2 : float.MaxValue;
    }

    private float Outline(float distance) => _width > 0 ? MathF.Abs(distance) - _width / 2 : distance;

    private float Box(Vector2 point)
    {
        var (sine, cosine) = MathF.SinCos(-_turn * MathUtil.Deg2Rad);
        var rotated = new Vector2(point.X * cosine - point.Y * sine, point.X * sine + point.Y * cosine);
        var excess = Vector2.Abs(rotated) - new Vector2(_box[2], _box[3]) / 2 + new Vector2(_round);
        return Vector2.Max(excess, Vector2.Zero).Length() + Math.Min(Math.Max(excess.X, excess.Y), 0) - _round;
    }

    private float Arc(Vector2 point)
    {
        var (center, radius) = (At(_arc, 0), _arc[2]);
        var offset = point - center;
        var angle = MathUtil.Repeat(MathF.Atan2(offset.X, -offset.Y) * MathUtil.Rad2Deg - _arc[3], 360);
        if (angle <= _arc[4] - _arc[3])
            return MathF.Abs(offset.Length() - radius);
        return Math.Min(Vector2.Distance(point, End(_arc[3])), Vector2.Distance(point, End(_arc[4])));

        Vector2 End(float degrees)
        {
            var (sine, cosine) = MathF.SinCos(degrees * MathUtil.Deg2Rad);
            return center + radius * new Vector2(sine, -cosine);
        }
    }

    private static float Path(Vector2 point, float[] points, bool isClosed)
    {
        var nearest = float.MaxValue;
        for (var i = 0; i + 3 < points.Length; i += 2)
            nearest = Math.Min(nearest, ToSegment(point, At(points, i), At(points, i + 2)));
        return isClosed ? Math.Min(nearest, ToSegment(point, At(points, points.Length - 2), At(points, 0))) : nearest;
    }

    private static bool IsInside(Vector2 point, float[] points)
    {
        var inside = false;
        for (int i = 0, j = points.Length - 2; i < points.Length; j = i, i += 2)
        {
            var (a, b) = (At(points, i), At(points, j));
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X)
                inside = !inside;
        }
        return inside;
    }

    private static float ToSegment(Vector2 point, Vector2 from, Vector2 to)
    {
        var (segment, offset) = (to - from, point - from);
        var fraction = Math.Clamp(Vector2.Dot(offset, segment) / Math.Max(segment.LengthSquared(), 1e-6f), 0, 1);
        return (offset - segment * fraction).Length();
    }

    private static Vector2 At(float[] points, int index) => new(points[index], points[index + 1]);
}
