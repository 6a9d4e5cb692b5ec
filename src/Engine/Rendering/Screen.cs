namespace Engine;

/// <summary>
/// The game's display area, in pixels from the bottom left corner. Without a window, tests set its size.
/// </summary>
public static class Screen
{
    static Screen()
    {
        Clear();
        Runtime.OnReset(Clear);
    }

    public static int Width { get; private set; }

    public static int Height { get; private set; }

    public static Vector2 Size => new(Width, Height);

    /// <summary>The file to save the next rendered frame to.</summary>
    internal static string? PendingScreenshot { get; set; }

    public static void SetSize(int width, int height) => (Width, Height) = (Math.Max(1, width), Math.Max(1, height));

    /// <summary>Saves the next frame to a PNG file; does nothing without a window.</summary>
    public static void TakeScreenshot(string file) => PendingScreenshot = file;

    private static void Clear()
    {
        SetSize(1280, 720);
        PendingScreenshot = null;
    }
}
