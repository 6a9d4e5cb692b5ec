/*
 * Draws many copies of one box mesh with a single instanced call. The constructor uploads the mesh
 * once, and a second buffer supplies one Part per copy; the vertex array ties both together.
 * Callers fill the part list, call Upload, bind a shader and then draw, leaving the list alone in
 * between because its count is read when drawing.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Draws all rounded parts of a pass in one call.</summary>
internal sealed unsafe class PartBatch
{
    private readonly uint _vertexArray = Rlgl.LoadVertexArray();
    private readonly VertexList<Part> _instances = new();
    private readonly int _indexCount;

    public PartBatch()
    {
        var shape = new BoxShape();
        _indexCount = shape.Indices.Count;
        Rlgl.EnableVertexArray(_vertexArray);
        fixed (Vector3* points = shape.Points.ToArray())
            Rlgl.LoadVertexBuffer(points, shape.Points.Count * sizeof(Vector3), false);
        // Axis and corner alternate with a stride of 24 bytes: attribute 0 reads the axis at
        // offset 0, attribute 2 the corner at offset 12.
        for (uint location = 0; location < 2; location++)
        {
            Rlgl.EnableVertexAttribute(location * 2);
            Rlgl.SetVertexAttribute(
                location * 2,
                3,
                Rlgl.FLOAT,
                false,
                sizeof(Vector3) * 2,
                (int)location * sizeof(Vector3)
            );
        }
        fixed (ushort* indices = shape.Indices.ToArray())
            Rlgl.LoadVertexBufferElement(indices, _indexCount * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    /// <summary>The parts to draw; fill it before calling <see cref="Upload"/>.</summary>
    public PartList Parts { get; } = new();

    public void Upload()
    {
        // The vertex array remembers its bindings, so they are redone only when Send returns true.
        if (_instances.Send(Parts.Parts))
            BindAttributes();
    }

    /// <summary>Draws with the currently bound shader.</summary>
    public void Draw()
    {
        if (Parts.Count == 0)
            return;
        Rlgl.EnableVertexArray(_vertexArray);
        Rlgl.DrawVertexArrayElementsInstanced(0, _indexCount, null, Parts.Count);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Draws a quad for each part instead of its box.</summary>
    public void DrawSquares()
    {
        if (Parts.Count == 0)
            return;
        Rlgl.EnableVertexArray(_vertexArray);
        Rlgl.DrawVertexArrayInstanced(0, 6, Parts.Count);
        Rlgl.DisableVertexArray();
    }

    private void BindAttributes()
    {
        Rlgl.EnableVertexArray(_vertexArray);
        // A matrix takes four locations, 8 to 11, at offsets 0, 16, 32 and 48. These offsets must
        // match the layout of Part.
        for (uint row = 0; row < 4; row++)
            Bind(8 + row, 4, Rlgl.FLOAT, (int)row * 16);
        Bind(12, 4, Rlgl.UNSIGNED_BYTE, 64);
        Bind(13, 4, Rlgl.UNSIGNED_BYTE, 68);
        Bind(14, 2, Rlgl.FLOAT, 72);
        Rlgl.DisableVertexArray();

        void Bind(uint location, int count, int type, int offset)
        {
            _instances.SetAttribute(location, count, type, offset);
            // Advances the attribute once per instance instead of once per vertex.
            Rlgl.SetVertexAttributeDivisor(location, 1);
        }
    }
}
