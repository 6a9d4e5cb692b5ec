namespace Engine;

/// <summary>Icons painted in the pixel size in which they are shown, kept on one sheet for the window.</summary>
internal sealed class IconAtlas
{
    public const int Size = 1024;
    private const int Gap = 1;

    private readonly Dictionary<(Icon, int), Rect> _places = [];
    private int _x;
    private int _y;
    private int _rowHeight;

    public uint[] Pixels { get; } = new uint[Size * Size];

    /// <summary>Rows painted since the window took them last.</summary>
    public (int From, int To) Fresh { get; set; }

    /// <summary>Where an icon of that many pixels stands, in shares of the sheet; painted when it is new.</summary>
    public Rect PositionOf(Icon icon, int size)
    {
        size = Math.Clamp(size, 4, 256);
        if (_places.TryGetValue((icon, size), out var place))
            return place;
        if (_x + size + Gap > Size)
            (_x, _y, _rowHeight) = (0, _y + _rowHeight, 0);
        if (_y + size + Gap > Size)
            Clear();
        icon.Bake(size, Pixels.AsSpan(_y * Size + _x), Size);
        place = new Rect(_x / (float)Size, _y / (float)Size, size / (float)Size, size / (float)Size);
        _places.Add((icon, size), place);
        Fresh = Fresh.To == 0 ? (_y, _y + size) : (Math.Min(Fresh.From, _y), Math.Max(Fresh.To, _y + size));
        _x += size + Gap;
        _rowHeight = Math.Max(_rowHeight, size + Gap);
        return place;
    }

    /// <summary>Starts anew when the sheet is full; what still shows is painted again.</summary>
    private void Clear()
    {
        _places.Clear();
        Array.Clear(Pixels);
        (_x, _y, _rowHeight) = (0, 0, 0);
        Fresh = (0, Size);
    }
}
