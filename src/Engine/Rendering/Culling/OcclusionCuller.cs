using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Removes what the large faces of opaque parts hide: small parts as a whole, and the hidden regions of other large
/// parts. Levels stack floors several deep, and a software rasterizer shades multisampled pixels even when they fail
/// the depth test, so draw order alone does not avoid that cost.
/// </summary>
[SkipLocalsInit]
internal sealed class OcclusionCuller
{
    /// <summary>Minimum fraction of the screen at which a part is split into pieces.</summary>
    private const float MinPartArea = 0.004f;

    /// <summary>Minimum fraction of the screen at which a face is used as an occluder.</summary>
    private const float MinOccluderArea = 0.002f;

    /// <summary>Fraction of the screen that a cut must save to pay for the triangles that it adds.</summary>
    private const float MinCutArea = 0.0005f;

    /// <summary>Pixels are shaded in blocks, so a thin polygon costs as much as one with this border around it.</summary>
    private const float ShadedBorder = 0.002f;
    private const int MaxOccluders = 96;

    /// <summary>For each part, its rectangle on screen and its range in the list of faces, which is empty if it is small.</summary>
    private readonly List<(ScreenRect Rect, Range Faces)> _outlines = new(4096);
    private readonly List<Face> _faces = new(4096);
    private readonly List<Occluder> _occluders = new(512);

    /// <summary>The occluders' screen areas, negated so that the largest sorts first.</summary>
    private readonly List<float> _sortKeys = new(512);
    private readonly PartList _whole = new();
    private readonly List<SurfaceVertex> _pieces = new(8192);
    private Matrix4x4 _viewProjection;
    private Frustum _frustum;

    /// <summary>The culled parts that are to be drawn as they are.</summary>
    public ReadOnlySpan<Part> Whole => _whole.Parts;

    /// <summary>What is visible of the others, as triangles.</summary>
    public ReadOnlySpan<SurfaceVertex> Pieces => CollectionsMarshal.AsSpan(_pieces);

    /// <summary>Finds what is left to draw of the parts in a camera's view.</summary>
    public void Cull(Camera camera, ReadOnlySpan<Part> parts)
    {
        _whole.Clear();
        _pieces.Clear();
        (_viewProjection, _frustum) = (camera.ViewProjection, camera.Frustum);
        // A parallel projection has its eye infinitely far behind the camera.
        var transform = camera.Transform;
        FindOccluders(parts, camera.Orthographic ? new(-transform.Forward, 0) : new(transform.Position, 1));
        Span<int> nearby = stackalloc int[MaxOccluders];
        for (var i = 0; i < parts.Length; i++)
        {
            ref readonly var part = ref parts[i];
            if (IsHidden(part, i, nearby, out var count))
                continue;
            var faces = CollectionsMarshal.AsSpan(_faces)[_outlines[i].Faces];
            if (count == 0 || faces.IsEmpty)
            {
                _whole.Add() = part;
                continue;
            }
            var surface = new Surface(i, new SurfaceVertex(default, part.Color, part.Emission, part.Glow), _pieces);
            foreach (ref readonly var face in faces)
                AddInView(face.Corners, nearby[..count], surface);
        }
    }

    /// <summary>Appends triangles for what the last culled parts leave visible of a convex polygon.</summary>
    public void AddBackdrop(ReadOnlySpan<Vector4> corners, List<SurfaceVertex> pieces)
    {
        Span<int> all = stackalloc int[_occluders.Count];
        for (var i = 0; i < all.Length; i++)
            all[i] = i;
        AddVisible(corners, all, new Surface(int.MaxValue, default, pieces));
    }

    private void FindOccluders(ReadOnlySpan<Part> parts, Vector4 eye)
    {
        _outlines.Clear();
        _faces.Clear();
        _occluders.Clear();
        _sortKeys.Clear();
        for (var i = 0; i < parts.Length; i++)
        {
            var (rect, first) = (ScreenRect.Around(parts[i], _viewProjection), _faces.Count);
            if (rect.Area >= MinPartArea)
                Face.AddFront(parts[i], eye, _faces);
            _outlines.Add((rect, first.._faces.Count));
            foreach (ref readonly var face in CollectionsMarshal.AsSpan(_faces)[first..])
                AddOccluderIfLarge(face, i, eye);
        }
        CollectionsMarshal.AsSpan(_sortKeys).Sort(CollectionsMarshal.AsSpan(_occluders));
        CollectionsMarshal.SetCount(_occluders, Math.Min(_occluders.Count, MaxOccluders));
    }

    private void AddOccluderIfLarge(in Face face, int partIndex, Vector4 eye)
    {
        if (ScreenRect.Around(face.Corners, _viewProjection).Area < MinOccluderArea)
            return;
        var polygon = new Polygon(stackalloc Vector4[Polygon.Capacity], face.Corners);
        var hasHole = ClipToView(ref polygon);
        var area = polygon.ScreenArea(_viewProjection);
        if (hasHole || area < MinOccluderArea)
            return;
        _occluders.Add(new Occluder(face, partIndex, eye, ScreenRect.Around(polygon.Corners, _viewProjection)));
        _sortKeys.Add(-area);
    }

    /// <summary>
    /// Returns true if a single occluder hides the whole part; otherwise lists those that may hide some of it.
    /// </summary>
    private bool IsHidden(in Part part, int index, Span<int> nearby, out int count)
    {
        var occluders = CollectionsMarshal.AsSpan(_occluders);
        var rect = _outlines[index].Rect;
        count = 0;
        for (var i = 0; i < occluders.Length; i++)
        {
            ref readonly var occluder = ref occluders[i];
            if (
                !occluder.Rect.Overlaps(rect)
                || occluder.PartIndex == index
                || !occluder.MayHide(part, out var hidesAll)
            )
                continue;
            if (hidesAll)
                return true;
            nearby[count++] = i;
        }
        return false;
    }

    /// <summary>Returns whether the near plane removed anything that would be on screen.</summary>
    private bool ClipToView(ref Polygon polygon)
    {
        foreach (var plane in _frustum.Sides)
            polygon.Clip(Face.Widened(plane));
        polygon.Clip(_frustum.Far);
        return polygon.Clip(_frustum.Near);
    }

    private void AddInView(ReadOnlySpan<Vector4> corners, ReadOnlySpan<int> nearby, in Surface surface)
    {
        var polygon = new Polygon(stackalloc Vector4[Polygon.Capacity], corners);
        ClipToView(ref polygon);
        AddVisible(polygon.Corners, nearby, surface);
    }

    /// <summary>
    /// Subtracts the first occluder that hides enough area, and passes each remaining piece to the later occluders.
    /// </summary>
    private void AddVisible(ReadOnlySpan<Vector4> corners, ReadOnlySpan<int> nearby, in Surface surface)
    {
        if (corners.IsEmpty)
            return;
        Span<Vector4> buffer = stackalloc Vector4[Polygon.Capacity];
        var occluders = CollectionsMarshal.AsSpan(_occluders);
        var rect = ScreenRect.Around(corners, _viewProjection);
        var canBeCut = corners.Length + Occluder.MaxPlanes <= Polygon.Capacity;
        for (var i = 0; canBeCut && i < nearby.Length; i++)
        {
            ref readonly var occluder = ref occluders[nearby[i]];
            if (!occluder.Rect.Overlaps(rect))
                continue;
            var planes = occluder.PlanesFor(corners, surface.PartIndex);
            if (Polygon.IsOutside(corners, planes))
                continue;
            var hidden = new Polygon(buffer, corners);
            var isPartlyVisible = false;
            foreach (var plane in planes)
                isPartlyVisible |= hidden.Clip(plane);
            if (!isPartlyVisible)
                return;
            if (hidden.ScreenArea(_viewProjection, ShadedBorder) < MinCutArea)
                continue;
            AddAround(planes, corners, nearby[(i + 1)..], surface);
            return;
        }
        surface.Add(corners);
    }

    private void AddAround(
        ReadOnlySpan<Vector4> planes,
        ReadOnlySpan<Vector4> corners,
        ReadOnlySpan<int> nearby,
        in Surface surface
    )
    {
        Span<Vector4> buffer = stackalloc Vector4[Polygon.Capacity];
        var rest = new Polygon(stackalloc Vector4[Polygon.Capacity], corners);
        foreach (var plane in planes)
        {
            var piece = new Polygon(buffer, rest.Corners);
            if (!rest.Clip(plane))
                continue;
            piece.Clip(Face.Widened(-plane));
            AddVisible(piece.Corners, nearby, surface);
        }
    }

    /// <summary>The part that a polygon belongs to, and the list that receives its visible pieces.</summary>
    private readonly record struct Surface(int PartIndex, SurfaceVertex Paint, List<SurfaceVertex> Pieces)
    {
        public void Add(ReadOnlySpan<Vector4> corners)
        {
            for (var i = 2; i < corners.Length; i++)
            {
                Pieces.Add(Paint with { Position = corners[0].AsVector3() });
                Pieces.Add(Paint with { Position = corners[i - 1].AsVector3() });
                Pieces.Add(Paint with { Position = corners[i].AsVector3() });
            }
        }
    }
}
