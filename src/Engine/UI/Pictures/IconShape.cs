namespace Engine;

/// <summary>One shape of an icon, in pixels of a 32 by 32 picture, y down. Exactly one of the first five fields is given.</summary>
public sealed class IconShape
{
    /// <summary>Middle x, y, radius.</summary>
    [Serialized]
    private float[] disc = [];

    /// <summary>Middle x, y, width, height.</summary>
    [Serialized]
    private float[] box = [];

    /// <summary>Points x, y, ... that a stroke runs through.</summary>
    [Serialized]
    private float[] line = [];

    /// <summary>Corners x, y, ... of a closed shape.</summary>
    [Serialized]
    private float[] poly = [];

    /// <summary>Middle x, y, radius, and from where to where in degrees clockwise from the top.</summary>
    [Serialized]
    private float[] arc = [];

    [Serialized]
    private Color colour = Color.White;

    /// <summary>Thickness of a line or arc; on the other shapes, draws only an outline this thick.</summary>
    [Serialized]
    private float width;

    /// <summary>Corner radius inside a box; a closed shape grows outwards by it.</summary>
    [Serialized]
    private float round;

    /// <summary>Turns a box, in degrees clockwise.</summary>
    [Serialized]
    private float turn;

    /// <summary>Also painted mirrored at the middle.</summary>
    [Serialized]
    private bool mirror;

    /// <summary>Takes away from what is below.</summary>
    [Serialized]
    private bool cut;

    public Color Colour => colour;

    public bool Cut => cut;

    /// <summary>Distance to the shape's edge, negative inside.</summary>
    internal float Distance(Vector2 point)
    {
        var distance = Own(point);
        return mirror ? Math.Min(distance, Own(new Vector2(Icon.Sheet - point.X, point.Y))) : distance;
    }

    private float Own(Vector2 point)
    {
        if (disc.Length > 0)
            return Band(Vector2.Distance(point, At(disc, 0)) - disc[2]);
        if (box.Length > 0)
            return Band(Box(point - At(box, 0)));
        if (line.Length > 0)
            return Path(point, line, isClosed: false) - width / 2;
        if (poly.Length > 0)
            return Band((IsInside(point, poly) ? -1 : 1) * Path(point, poly, isClosed: true) - round);
        return arc.Length > 0 ? Arc(point) - width / 2 : float.MaxValue;
    }

    private float Band(float distance) => width > 0 ? MathF.Abs(distance) - width / 2 : distance;

    private float Box(Vector2 point)
    {
        var (sine, cosine) = MathF.SinCos(-turn * Maths.Deg2Rad);
        var turned = new Vector2(point.X * cosine - point.Y * sine, point.X * sine + point.Y * cosine);
        var reach = Vector2.Abs(turned) - new Vector2(box[2], box[3]) / 2 + new Vector2(round);
        return Vector2.Max(reach, Vector2.Zero).Length() + Math.Min(Math.Max(reach.X, reach.Y), 0) - round;
    }

    private float Arc(Vector2 point)
    {
        var (middle, radius) = (At(arc, 0), arc[2]);
        var offset = point - middle;
        var angle = MathF.Atan2(offset.X, -offset.Y) * Maths.Rad2Deg - arc[3];
        angle -= MathF.Floor(angle / 360) * 360;
        if (angle <= arc[4] - arc[3])
            return MathF.Abs(offset.Length() - radius);
        return Math.Min(Vector2.Distance(point, End(arc[3])), Vector2.Distance(point, End(arc[4])));

        Vector2 End(float degrees)
        {
            var (sine, cosine) = MathF.SinCos(degrees * Maths.Deg2Rad);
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
