namespace Engine;

/// <summary>A picture in memory, row by row from the top.</summary>
public sealed class Texture(int width, int height) : EngineObject
{
    private readonly uint[] _pixels = new uint[width * height];

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>Rises with every change, so that the window knows when to send the picture again.</summary>
    internal int Version { get; private set; }

    /// <summary>The graphics card's texture that is drawn in place of the pixels; 0 for none.</summary>
    internal uint RenderTargetId { get; set; }

    internal ReadOnlySpan<uint> Pixels => _pixels;

    public Color this[int x, int y]
    {
        get => Color.FromBytes(_pixels[y * Width + x]);
        set
        {
            _pixels[y * Width + x] = value.ToBytes();
            Version++;
        }
    }

    /// <summary>Replaces the whole picture.</summary>
    internal void Fill(ReadOnlySpan<uint> pixels)
    {
        pixels.CopyTo(_pixels);
        Version++;
    }
}
