using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>One flat piece of a rounded box: a side, the bevel along an edge, or the triangle at a corner.</summary>
internal struct Face
{
    /// <summary>Meters by which adjacent pieces of a surface overlap, so that rounding leaves no cracks.</summary>
    public const float Overlap = 0.0003f;

    private Quad _corners;
    private int _count;

    /// <summary>Positive outside the box.</summary>
    public Vector4 Plane { get; private set; }

    /// <summary>In the order in which the cross product of two successive edges points outward.</summary>
    [UnscopedRef]
    public readonly ReadOnlySpan<Vector4> Corners => _corners[.._count];

    /// <summary>Appends the faces of a part that are turned toward the eye; the same shape as the GPU draws.</summary>
    public static void AddFront(in Part part, Vector4 eye, List<Face> faces)
    {
        // A box without thickness has no inside by which to orient its faces.
        if (Vector3.LessThanAny(part.Half, new Vector3(Overlap)))
            return;
        var rounding = Vector3.Clamp(new Vector3(part.Radius), Vector3.Zero, part.Half);
        var flat = part.Half - rounding;
        var center = new Vector4(part.Center, 1);
        // Per axis: the half extent of the flat side, and the bevel beyond it.
        ReadOnlySpan<Vector4> axes = [part.Axis(0), part.Axis(1), part.Axis(2)];
        ReadOnlySpan<Vector4> inner = [axes[0] * flat.X, axes[1] * flat.Y, axes[2] * flat.Z];
        ReadOnlySpan<Vector4> outer = [axes[0] * rounding.X, axes[1] * rounding.Y, axes[2] * rounding.Z];
        ReadOnlySpan<float> signs = [-1, 1];
        for (var axis = 0; axis < 3; axis++)
        {
            var (u, v) = ((axis + 1) % 3, (axis + 2) % 3);
            foreach (var s in signs)
            {
                var middle = center + (inner[axis] + outer[axis]) * s;
                if (flat[u] > 0 && flat[v] > 0)
                    AddRectangle(middle, inner[u] + axes[u] * Overlap, inner[v] + axes[v] * Overlap);
                foreach (var t in signs)
                {
                    var (edge, toU, toV) = (center + inner[u] * s + inner[v] * t, outer[u] * s, outer[v] * t);
                    AddRectangle(edge + (toU + toV) / 2, inner[axis], (toU - toV) / 2);
                }
            }
        }
        for (var i = 0; i < 8; i++)
        {
            var (x, y, z) = (signs[i & 1], signs[i >> 1 & 1], signs[i >> 2]);
            var corner = center + inner[0] * x + inner[1] * y + inner[2] * z;
            Add([corner + outer[0] * x, corner + outer[1] * y, corner + outer[2] * z]);
        }

        void AddRectangle(Vector4 middle, Vector4 u, Vector4 v) =>
            Add([middle - u - v, middle + u - v, middle + u + v, middle - u + v]);

        void Add(ReadOnlySpan<Vector4> corners)
        {
            var (u, v) = (corners[1] - corners[0], corners[2] - corners[1]);
            var plane = PlaneThrough(corners[0], u, v, inside: center);
            // A face without area has a plane of NaN, which fails this test.
            if (!(Vector4.Dot(plane, eye) < 0))
                return;
            var face = new Face { Plane = -plane, _count = corners.Length };
            corners.CopyTo(face._corners);
            if (Vector3.Dot(Vector3.Cross(u.AsVector3(), v.AsVector3()), plane.AsVector3()) > 0)
                face._corners[..corners.Length].Reverse();
            faces.Add(face);
        }
    }

    /// <summary>The plane through a point and along two directions, positive on the side of another point.</summary>
    public static Vector4 PlaneThrough(Vector4 point, Vector4 u, Vector4 v, Vector4 inside)
    {
        var normal = Vector3.Normalize(Vector3.Cross(u.AsVector3(), v.AsVector3())).AsVector4();
        if (Vector4.Dot(normal, inside - point) < 0)
            normal = -normal;
        return normal - Vector4.UnitW * Vector4.Dot(normal, point);
    }

    /// <summary>Moves a plane so that its positive side grows by the overlap.</summary>
    public static Vector4 Widened(Vector4 plane) => plane + Vector4.UnitW * Overlap;

    [InlineArray(4)]
    private struct Quad
    {
        private Vector4 _first;
    }
}
