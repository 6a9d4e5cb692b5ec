namespace Engine.Desktop;

/// <summary>
/// A chamfered box of 44 triangles. Each of its eight corners has three vertices, one offset along each axis; the
/// shader applies the size and rounding.
/// </summary>
internal sealed class BoxShape
{
    private const int Corners = 8;

    public BoxShape()
    {
        for (var i = 0; i < Corners * 3; i++)
            Points.AddRange(Axis(i), Corner(i));
        for (var axis = 0; axis < 3; axis++)
        {
            var (along, u, v) = (1 << axis, 1 << (axis + 1) % 3, 1 << (axis + 2) % 3);
            var (own, next, last) = (axis * Corners, (axis + 1) % 3 * Corners, (axis + 2) % 3 * Corners);
            AddQuad(own, own + u, own + u + v, own + v);
            AddQuad(own + along, own + along + u, own + along + u + v, own + along + v);
            foreach (var edge in (ReadOnlySpan<int>)[0, u, v, u + v])
                AddQuad(next + edge, next + edge + along, last + edge + along, last + edge);
        }
        for (var corner = 0; corner < Corners; corner++)
            AddTriangle(corner, Corners + corner, Corners * 2 + corner);
    }

    /// <summary>Two entries per vertex: its axis, then its corner.</summary>
    public List<Vector3> Points { get; } = [];

    public List<ushort> Indices { get; } = [];

    private static Vector3 Corner(int i) => new((i & 1) * 2 - 1, (i >> 1 & 1) * 2 - 1, (i >> 2 & 1) * 2 - 1);

    private static Vector3 Axis(int i) =>
        Corner(i)
        * (i / Corners) switch
        {
            0 => Vector3.UnitX,
            1 => Vector3.UnitY,
            _ => Vector3.UnitZ,
        };

    private static Vector3 SampleVertex(int i) => Corner(i) * 0.7f + Axis(i) * 0.3f;

    private void AddQuad(int a, int b, int c, int d)
    {
        AddTriangle(a, b, c);
        AddTriangle(a, c, d);
    }

    /// <summary>Cameras look along +Z, which mirrors the image, so the winding order is reversed.</summary>
    private void AddTriangle(int a, int b, int c)
    {
        var (first, second, third) = (SampleVertex(a), SampleVertex(b), SampleVertex(c));
        var facesOutward = Vector3.Dot(Vector3.Cross(second - first, third - first), first + second + third) > 0;
        Indices.AddRange([(ushort)a, (ushort)(facesOutward ? c : b), (ushort)(facesOutward ? b : c)]);
    }
}
