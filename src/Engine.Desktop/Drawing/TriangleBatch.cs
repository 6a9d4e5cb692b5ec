using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Draws a list of two-sided triangles in one call.</summary>
internal sealed class TriangleBatch(int capacity = 0)
{
    private readonly uint _vertexArray = Rlgl.LoadVertexArray();
    private readonly VertexList<SurfaceVertex> _buffer = new();

    /// <summary>Three vertices per triangle; fill it before calling <see cref="Upload"/>.</summary>
    public List<SurfaceVertex> Vertices { get; } = new(capacity);

    public void Upload()
    {
        if (!_buffer.Send(CollectionsMarshal.AsSpan(Vertices)))
            return;
        Rlgl.EnableVertexArray(_vertexArray);
        _buffer.SetAttribute(0, 3, Rlgl.FLOAT, 0);
        _buffer.SetAttribute(3, 4, Rlgl.UNSIGNED_BYTE, 12);
        _buffer.SetAttribute(13, 4, Rlgl.UNSIGNED_BYTE, 16);
        _buffer.SetAttribute(14, 1, Rlgl.FLOAT, 20);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Draws with the currently bound shader.</summary>
    public void Draw()
    {
        if (Vertices.Count == 0)
            return;
        Rlgl.EnableVertexArray(_vertexArray);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DrawVertexArray(0, Vertices.Count);
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableVertexArray();
    }
}
