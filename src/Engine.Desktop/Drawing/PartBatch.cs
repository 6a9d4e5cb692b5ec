using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Draws all rounded parts of a pass in one call.</summary>
internal sealed unsafe class PartBatch
{
    private const int UnsignedByte = 0x1401;
    private readonly uint _array = Rlgl.LoadVertexArray();
    private readonly int _indexCount;
    private uint _buffer;
    private int _room;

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
        if (Parts.Count > _room)
            Grow(Math.Max(1024, (int)BitOperations.RoundUpToPowerOf2((uint)Parts.Count)));
        if (Parts.Count > 0)
            fixed (Part* parts = Parts.Parts)
                Rlgl.UpdateVertexBuffer(_buffer, parts, Parts.Count * Part.Size, 0);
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

    private void Grow(int room)
    {
        if (_buffer != 0)
            Rlgl.UnloadVertexBuffer(_buffer);
        _room = room;
        Rlgl.EnableVertexArray(_array);
        _buffer = Rlgl.LoadVertexBuffer(null, room * Part.Size, true);
        for (uint row = 0; row < 4; row++)
            Bind(8 + row, 4, Rlgl.FLOAT, (int)row * 16);
        Bind(12, 4, UnsignedByte, 64);
        Bind(13, 4, UnsignedByte, 68);
        Bind(14, 2, Rlgl.FLOAT, 72);
        Rlgl.DisableVertexArray();

        static void Bind(uint place, int count, int type, int offset)
        {
            Rlgl.EnableVertexAttribute(place);
            Rlgl.SetVertexAttribute(place, count, type, type == UnsignedByte, Part.Size, offset);
            Rlgl.SetVertexAttributeDivisor(place, 1);
        }
    }
}
