namespace Engine;

/// <summary>An image in memory, stored row by row from the top.</summary>
public sealed class Texture(int width, int height) : EngineObject
{
    private readonly uint[] _pixels = new uint[width * height];

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>Incremented on every change, so that the window knows when to upload it again.</summary>
    internal int Version { get; private set; }

    /// <summary>A GPU texture that is drawn instead of the pixels; 0 if unused.</summary>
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

    /// <summary>Replaces all pixels.</summary>
    internal void Fill(ReadOnlySpan<uint> pixels)
    {
        pixels.CopyTo(_pixels);
        Version++;
    }
}
