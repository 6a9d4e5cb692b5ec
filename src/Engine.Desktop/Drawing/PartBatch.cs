using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Draws all rounded parts of a pass in one call.</summary>
internal sealed unsafe class PartBatch
{
    private readonly uint _array = Rlgl.LoadVertexArray();
    private readonly VertexList<Part> _sent = new();
    private readonly int _indexCount;

    public PartBatch()
    {
        var shape = new BoxShape();
        _indexCount = shape.Indices.Count;
        Rlgl.EnableVertexArray(_array);
        fixed (Vector3* points = shape.Points.ToArray())
            Rlgl.LoadVertexBuffer(points, shape.Points.Count * sizeof(Vector3), false);
        for (uint place = 0; place < 2; place++)
        {
            Rlgl.EnableVertexAttribute(place * 2);
            Rlgl.SetVertexAttribute(place * 2, 3, Rlgl.FLOAT, false, sizeof(Vector3) * 2, (int)place * sizeof(Vector3));
        }
        fixed (ushort* indices = shape.Indices.ToArray())
            Rlgl.LoadVertexBufferElement(indices, _indexCount * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    /// <summary>The parts to draw; fill it before <see cref="Upload"/>.</summary>
    public PartList Parts { get; } = new();

    public void Upload()
    {
        if (_sent.Send(Parts.Parts))
            BindAttributes();
    }

    /// <summary>Draws with the program in use.</summary>
    public void Draw()
    {
        if (Parts.Count == 0)
            return;
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArrayElementsInstanced(0, _indexCount, null, Parts.Count);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Draws a square for each part instead of its box.</summary>
    public void DrawSquares()
    {
        if (Parts.Count == 0)
            return;
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArrayInstanced(0, 6, Parts.Count);
        Rlgl.DisableVertexArray();
    }

    private void BindAttributes()
    {
        Rlgl.EnableVertexArray(_array);
        for (uint row = 0; row < 4; row++)
            Bind(8 + row, 4, Rlgl.FLOAT, (int)row * 16);
        Bind(12, 4, Rlgl.UNSIGNED_BYTE, 64);
        Bind(13, 4, Rlgl.UNSIGNED_BYTE, 68);
        Bind(14, 2, Rlgl.FLOAT, 72);
        Rlgl.DisableVertexArray();

        static void Bind(uint place, int count, int type, int offset)
        {
            Rlgl.EnableVertexAttribute(place);
            Rlgl.SetVertexAttribute(place, count, type, type == Rlgl.UNSIGNED_BYTE, sizeof(Part), offset);
            Rlgl.SetVertexAttributeDivisor(place, 1);
        }
    }
}
