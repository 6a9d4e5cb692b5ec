using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A flat convex polygon in world space, in a buffer that the caller provides.</summary>
/// <remarks>Points have W = 1, so that their dot product with a plane is their distance from it.</remarks>
[SkipLocalsInit]
internal ref struct Polygon
{
    /// <summary>The buffer size that a polygon needs. Each clip adds at most one corner.</summary>
    public const int Capacity = 24;

    private readonly Span<Vector4> _buffer;
    private int _count;

    public Polygon(Span<Vector4> buffer, scoped ReadOnlySpan<Vector4> corners)
    {
        corners.CopyTo(buffer);
        _buffer = buffer;
        _count = corners.Length;
    }

    public readonly ReadOnlySpan<Vector4> Corners => _buffer[.._count];

    /// <summary>Whether all corners lie on the negative side of one of the planes.</summary>
    public static bool IsOutside(ReadOnlySpan<Vector4> corners, ReadOnlySpan<Vector4> planes)
    {
        foreach (var plane in planes)
            if (CountOutside(corners, plane) == corners.Length)
                return true;
        return false;
    }

    /// <summary>Removes what lies on the negative side of a plane. Returns false if there was nothing to remove.</summary>
    public bool Clip(Vector4 plane)
    {
        var outside = CountOutside(Corners, plane);
        if (outside == _count)
            _count = 0;
        else if (outside > 0)
            Cut(plane);
        return outside > 0;
    }

    /// <summary>The fraction of the screen that it covers. All corners must be in front of the camera.</summary>
    /// <param name="border">Widens it on all sides, as a fraction of the screen's width and height.</param>
    public readonly float ScreenArea(in Matrix4x4 viewProjection, float border = 0)
    {
        if (_count == 0)
            return 0;
        var (twiceArea, perimeter, previous) = (0f, 0f, Project(Corners[^1], viewProjection));
        foreach (var corner in Corners)
        {
            var point = Project(corner, viewProjection);
            twiceArea += previous.X * point.Y - point.X * previous.Y;
            perimeter += Vector2.Distance(previous, point);
            previous = point;
        }
        return MathF.Abs(twiceArea) / 2 + perimeter * border;
    }

    private static int CountOutside(ReadOnlySpan<Vector4> corners, Vector4 plane)
    {
        var count = 0;
        foreach (var corner in corners)
            count += Vector4.Dot(plane, corner) < 0 ? 1 : 0;
        return count;
    }

    private static Vector2 Project(Vector4 point, in Matrix4x4 viewProjection)
    {
        var clip = Vector4.Transform(point, viewProjection);
        return clip.AsVector2() / (clip.W * 2);
    }

    private void Cut(Vector4 plane)
    {
        // Rounding can make a sliver cross the plane more than twice.
        Span<Vector4> kept = stackalloc Vector4[Capacity * 2];
        var (count, previous) = (0, Corners[^1]);
        var from = Vector4.Dot(plane, previous);
        foreach (var corner in Corners)
        {
            var to = Vector4.Dot(plane, corner);
            if (from < 0 != to < 0)
                kept[count++] = previous + (corner - previous) * (from / (from - to));
            if (to >= 0)
                kept[count++] = corner;
            (previous, from) = (corner, to);
        }
        _count = Math.Min(count, Capacity);
        kept[.._count].CopyTo(_buffer);
    }
}
