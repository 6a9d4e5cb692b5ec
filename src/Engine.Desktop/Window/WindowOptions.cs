namespace Engine.Desktop;

/// <summary>How the window opens, and when it closes by itself.</summary>
public sealed record WindowOptions(string Title)
{
    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    /// <summary>Fills the window until the first picture.</summary>
    public Color Background { get; init; } = Color.Black;

    /// <summary>Samples for each pixel: 1 or 4.</summary>
    public int Samples { get; init; } = 4;

    /// <summary>Closes after so many seconds; none to wait for the player.</summary>
    public float? Seconds { get; init; }

    /// <summary>Writes the last frame to this PNG file.</summary>
    public string? Screenshot { get; init; }

    /// <summary>Drawn above the scene, first to last.</summary>
    public IReadOnlyList<Func<IOverlay>> Overlays { get; init; } = [static () => new UiRenderer()];
}
