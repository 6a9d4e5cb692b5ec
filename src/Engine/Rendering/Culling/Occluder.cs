using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The space that a face hides: behind its plane, and inside the planes through its edges and the eye.</summary>
internal readonly struct Occluder
{
    public const int MaxPlanes = 5;

    /// <summary>Meters within which two faces count as lying in the same plane.</summary>
    private const float CoplanarTolerance = 0.0001f;

    /// <summary>
    /// They face inward and are inset by the overlap, so that clipped geometry still extends slightly behind the face.
    /// </summary>
    private readonly Planes _planes;
    private readonly int _planeCount;
    private readonly Vector4 _facePlane;

    public Occluder(in Face face, int partIndex, Vector4 eye, ScreenRect rect)
    {
        var corners = face.Corners;
        (_planeCount, _facePlane, PartIndex, Rect) = (corners.Length + 1, face.Plane, partIndex, rect);
        _planes[0] = -Face.Widened(face.Plane);
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to, next) = (corners[i], corners[(i + 1) % corners.Length], corners[(i + 2) % corners.Length]);
            _planes[i + 1] = -Face.Widened(-Face.PlaneThrough(from, to - from, eye - from * eye.W, inside: next));
        }
    }

    public int PartIndex { get; }

    public ScreenRect Rect { get; }

    /// <summary>The planes that bound the region it hides of a part's face.</summary>
    /// <remarks>Of two faces in the same plane, the later part's hides the earlier one's, as in the depth test.</remarks>
    [UnscopedRef]
    public ReadOnlySpan<Vector4> PlanesFor(scoped ReadOnlySpan<Vector4> corners, int partIndex) =>
        _planes[(partIndex < PartIndex && IsCoplanar(corners) ? 1 : 0).._planeCount];

    /// <summary>Returns false only if it hides nothing of the part.</summary>
    public bool MayHide(in Part part, out bool hidesAll)
    {
        var center = new Vector4(part.Center, 1);
        hidesAll = true;
        foreach (var plane in _planes[.._planeCount])
        {
            var (distance, reach) = (Vector4.Dot(plane, center), part.Reach(plane));
            hidesAll &= distance > reach;
            if (distance < -reach)
                return false;
        }
        return true;
    }

    private bool IsCoplanar(ReadOnlySpan<Vector4> corners)
    {
        foreach (var corner in corners)
            if (MathF.Abs(Vector4.Dot(_facePlane, corner)) > CoplanarTolerance)
                return false;
        return true;
    }

    [InlineArray(MaxPlanes)]
    private struct Planes
    {
        private Vector4 _first;
    }
}
