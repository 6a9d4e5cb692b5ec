namespace Engine.Desktop;

/// <summary>Settings for opening the window and for closing it automatically.</summary>
public sealed record WindowOptions(string Title)
{
    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    /// <summary>Fills the window until the first frame is rendered.</summary>
    public Color Background { get; init; } = Color.Black;

    /// <summary>Samples per pixel: 1 or 4.</summary>
    public int Samples { get; init; } = 4;

    /// <summary>Closes the window after this many seconds; null leaves it open.</summary>
    public float? Seconds { get; init; }

    /// <summary>Writes the last frame to this PNG file.</summary>
    public string? Screenshot { get; init; }
}
