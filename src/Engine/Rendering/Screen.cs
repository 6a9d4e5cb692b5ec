namespace Engine;

/// <summary>The area that the game is shown in, in pixels from the lower left corner. Without a window it is as large as a test says.</summary>
public static class Screen
{
    static Screen()
    {
        Clear();
        Runtime.OnReset(Clear);
    }

    public static int Width { get; private set; }

    public static int Height { get; private set; }

    public static float Dpi { get; set; }

    public static Vector2 Size => new(Width, Height);

    /// <summary>The file that the next drawn frame is to be written to.</summary>
    internal static string? PendingScreenshot { get; set; }

    public static void SetSize(int width, int height) => (Width, Height) = (Math.Max(1, width), Math.Max(1, height));

    /// <summary>Writes the next frame to a PNG file; without a window nothing happens.</summary>
    public static void TakeScreenshot(string file) => PendingScreenshot = file;

    private static void Clear()
    {
        SetSize(1280, 720);
        Dpi = 96;
        PendingScreenshot = null;
    }
}
