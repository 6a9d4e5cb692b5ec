using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A dynamic vertex buffer that grows to fit the uploaded data.</summary>
internal sealed unsafe class VertexList<T>
    where T : unmanaged
{
    private const int MinCapacity = 512;
    private int _capacity;

    public uint Buffer { get; private set; }

    /// <summary>
    /// Uploads the items. Returns true when a new buffer was created; set its attribute layout while it is still bound.
    /// </summary>
    public bool Send(ReadOnlySpan<T> items)
    {
        if (items.IsEmpty)
            return false;
        var isNew = items.Length > _capacity;
        if (isNew)
        {
            if (Buffer != 0)
                Rlgl.UnloadVertexBuffer(Buffer);
            _capacity = Math.Max(MinCapacity, (int)BitOperations.RoundUpToPowerOf2((uint)items.Length));
            Buffer = Rlgl.LoadVertexBuffer(null, _capacity * sizeof(T), true);
        }
        fixed (T* data = items)
            Rlgl.UpdateVertexBuffer(Buffer, data, items.Length * sizeof(T), 0);
        return isNew;
    }

    /// <summary>Feeds a shader input of the bound vertex array from a field of the items. Bytes arrive as 0 to 1.</summary>
    public void SetAttribute(uint location, int count, int type, int offset)
    {
        Rlgl.EnableVertexAttribute(location);
        Rlgl.SetVertexAttribute(location, count, type, type == Rlgl.UNSIGNED_BYTE, sizeof(T), offset);
    }
}
