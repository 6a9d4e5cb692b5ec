namespace Engine;

/// <summary>A texture atlas of icons, each rasterized at the pixel size at which it is shown.</summary>
internal sealed class IconAtlas
{
    /// <summary>Large enough for all icons of any one screen, also on a 5K display.</summary>
    public const int Size = 2048;
    private const int Gap = 1;

    private readonly Dictionary<(Icon, int), Rect> _rects = [];
    private int _x = Gap;
    private int _y = Gap;
    private int _rowHeight;

    public uint[] Pixels { get; } = new uint[Size * Size];

    /// <summary>The rows changed since the last upload, with the gaps around them.</summary>
    public (int From, int To) Fresh { get; set; }

    /// <summary>How often it was full and was cleared; rects from before the last time are invalid.</summary>
    public int ClearCount { get; private set; }

    /// <summary>The normalized atlas rect of an icon at a pixel size; rasterized on first use.</summary>
    public Rect PositionOf(Icon icon, int size)
    {
        size = Math.Clamp(size, 4, 256);
        if (_rects.TryGetValue((icon, size), out var rect))
            return rect;
        if (_x + size + Gap > Size)
            (_x, _y, _rowHeight) = (Gap, _y + _rowHeight, 0);
        if (_y + size + Gap > Size)
            Clear();
        icon.Bake(size, Pixels, _y * Size + _x, Size);
        rect = new Rect(_x / (float)Size, _y / (float)Size, size / (float)Size, size / (float)Size);
        _rects.Add((icon, size), rect);
        var (from, to) = (_y - Gap, _y + size + Gap);
        Fresh = Fresh.To == 0 ? (from, to) : (Math.Min(Fresh.From, from), Math.Max(Fresh.To, to));
        _x += size + Gap;
        _rowHeight = Math.Max(_rowHeight, size + Gap);
        return rect;
    }

    /// <summary>Clears a full atlas; icons that are still visible are rasterized again.</summary>
    private void Clear()
    {
        _rects.Clear();
        Array.Clear(Pixels);
        (_x, _y, _rowHeight) = (Gap, Gap, 0);
        Fresh = (0, Size);
        ClearCount++;
    }
}
