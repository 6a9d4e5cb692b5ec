using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A camera's view volume, bounded by six inward-facing planes.</summary>
public readonly struct Frustum
{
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

    public bool Intersects(Vector3 center, float radius)
    {
        var point = new Vector4(center, 1);
        foreach (var plane in _planes)
            if (Vector4.Dot(plane, point) < -radius)
                return false;
        return true;
    }

    private static Vector4 Normalize(Vector4 plane) => plane / new Vector3(plane.X, plane.Y, plane.Z).Length();

    [InlineArray(6)]
    private struct Planes
    {
        private Vector4 _first;
    }
}
