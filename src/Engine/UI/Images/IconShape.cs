namespace Engine;

/// <summary>One shape of an icon, in pixels of a 32 by 32 picture, y down. Exactly one of the first five fields is given.</summary>
public sealed class IconShape
{
    /// <summary>Middle x, y, radius.</summary>
    [Serialized, Word("disc")]
    private float[] _disc = [];

    /// <summary>Middle x, y, width, height.</summary>
    [Serialized, Word("box")]
    private float[] _box = [];

    /// <summary>Points x, y, ... that a stroke runs through.</summary>
    [Serialized, Word("line")]
    private float[] _line = [];

    /// <summary>Corners x, y, ... of a closed shape.</summary>
    [Serialized, Word("poly")]
    private float[] _poly = [];

    /// <summary>Middle x, y, radius, and from where to where in degrees clockwise from the top.</summary>
    [Serialized, Word("arc")]
    private float[] _arc = [];

    [Serialized, Word("color")]
    private Color _color = Color.White;

    /// <summary>Thickness of a line or arc; on the other shapes, draws only an outline this thick.</summary>
    [Serialized, Word("width")]
    private float _width;

    /// <summary>Corner radius inside a box; a closed shape grows outwards by it.</summary>
    [Serialized, Word("round")]
    private float _round;

    /// <summary>Turns a box, in degrees clockwise.</summary>
    [Serialized, Word("turn")]
    private float _turn;

    /// <summary>Also painted mirrored at the middle.</summary>
    [Serialized, Word("mirror")]
    private bool _mirror;

    /// <summary>Takes away from what is below.</summary>
    [Serialized, Word("cut")]
    private bool _cut;

    public Color Color => _color;

    public bool Cut => _cut;

    /// <summary>Distance to the shape's edge, negative inside.</summary>
    internal float Distance(Vector2 point)
    {
        var distance = Own(point);
        return _mirror ? Math.Min(distance, Own(new Vector2(Icon.DesignSize - point.X, point.Y))) : distance;
    }

    private float Own(Vector2 point)
    {
        if (_disc.Length > 0)
            return Band(Vector2.Distance(point, At(_disc, 0)) - _disc[2]);
        if (_box.Length > 0)
            return Band(Box(point - At(_box, 0)));
        if (_line.Length > 0)
            return Path(point, _line, isClosed: false) - _width / 2;
        if (_poly.Length > 0)
            return Band((IsInside(point, _poly) ? -1 : 1) * Path(point, _poly, isClosed: true) - _round);
        return _arc.Length > 0 ? Arc(point) - _width / 2 : float.MaxValue;
    }

    private float Band(float distance) => _width > 0 ? MathF.Abs(distance) - _width / 2 : distance;

    private float Box(Vector2 point)
    {
        var (sine, cosine) = MathF.SinCos(-_turn * MathUtil.Deg2Rad);
        var turned = new Vector2(point.X * cosine - point.Y * sine, point.X * sine + point.Y * cosine);
        var reach = Vector2.Abs(turned) - new Vector2(_box[2], _box[3]) / 2 + new Vector2(_round);
        return Vector2.Max(reach, Vector2.Zero).Length() + Math.Min(Math.Max(reach.X, reach.Y), 0) - _round;
    }

    private float Arc(Vector2 point)
    {
        var (middle, radius) = (At(_arc, 0), _arc[2]);
        var offset = point - middle;
        var angle = MathUtil.Repeat(MathF.Atan2(offset.X, -offset.Y) * MathUtil.Rad2Deg - _arc[3], 360);
        if (angle <= _arc[4] - _arc[3])
            return MathF.Abs(offset.Length() - radius);
        return Math.Min(Vector2.Distance(point, End(_arc[3])), Vector2.Distance(point, End(_arc[4])));

        Vector2 End(float degrees)
        {
            var (sine, cosine) = MathF.SinCos(degrees * MathUtil.Deg2Rad);
            return middle + radius * new Vector2(sine, -cosine);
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
        var (way, offset) = (to - from, point - from);
        var share = Math.Clamp(Vector2.Dot(offset, way) / Math.Max(way.LengthSquared(), 1e-6f), 0, 1);
        return (offset - way * share).Length();
    }

    private static Vector2 At(float[] points, int index) => new(points[index], points[index + 1]);
}
