using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A camera's view volume, bounded by six inward-facing planes.</summary>
public readonly struct Frustum
{
    /// <summary>Meters by which filtering can widen a shadow, in the coarsest shadow map.</summary>
    private const float ShadowBlur = 1;

    private readonly Planes _planes;

    /// <summary>Extracts the planes from a view-projection matrix whose clip space is -1 to 1 on every axis.</summary>
    public Frustum(in Matrix4x4 m)
    {
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        _planes[0] = Normalize(w + x);
        _planes[1] = Normalize(w - x);
        _planes[2] = Normalize(w + y);
        _planes[3] = Normalize(w - y);
        _planes[4] = Normalize(w + z);
        _planes[5] = Normalize(w - z);
    }

    /// <summary>The left, right, bottom and top planes.</summary>
    [UnscopedRef]
    internal ReadOnlySpan<Vector4> Sides => _planes[..4];

    internal Vector4 Near => _planes[4];

    internal Vector4 Far => _planes[5];

    public bool Intersects(Bounds bounds)
    {
        var half = bounds.Extents;
        foreach (var plane in _planes)
        {
            var normal = new Vector3(plane.X, plane.Y, plane.Z);
            if (Vector3.Dot(normal, bounds.Center) + plane.W < -Vector3.Dot(Vector3.Abs(normal), half))
                return false;
        }
        return true;
    }

    internal bool Intersects(in Part part)
    {
        foreach (var plane in _planes)
            if (IsOutside(part, plane))
                return false;
        return true;
    }

    /// <summary>Whether the part's shadow, which extends without end along the light, can fall into the volume.</summary>
    internal bool IntersectsShadow(in Part part, Vector3 toLight)
    {
        foreach (var plane in _planes)
            if (
                Vector3.Dot(plane.AsVector3(), toLight) >= 0
                && IsOutside(part, plane with { W = plane.W + ShadowBlur })
            )
                return false;
        return true;
    }

    private static bool IsOutside(in Part part, Vector4 plane) =>
        Vector4.Dot(plane, new Vector4(part.Center, 1)) is < 0 and var distance && distance < -part.Reach(plane);

    private static Vector4 Normalize(Vector4 plane) => plane / new Vector3(plane.X, plane.Y, plane.Z).Length();

    [InlineArray(6)]
    private struct Planes
    {
        private Vector4 _first;
    }
}
