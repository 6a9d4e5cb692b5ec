using System.Globalization;
using Engine.Desktop;

namespace App;

/// <summary>What the game was started with.</summary>
internal sealed record Arguments(WindowOptions Window, string Scene)
{
    public const string FirstScene = "Intro";

    public const string Usage = """
        mind [--scene NAME] [--seconds N] [--picture FILE.png] [--size 1280x720] [--samples 1|4]
          --scene     opens this scene instead of the start page
          --seconds   closes after so many seconds
          --picture   writes the last frame to a file
          --size      opens the window at this size
          --samples   samples for each pixel
        mind --check
          loads all content and tells every error in it
        mind --font FILE.woff FILE.bin
          makes the letters of the interface anew from a font
        """;

    /// <summary>The colour from which the first level fades in.</summary>
    private static readonly Color Sky = Color.Parse("#8FD0EE");

    /// <summary>Writes what can be given, and returns false, when something isn't known.</summary>
    public static bool TryRead(ReadOnlySpan<string> given, out Arguments arguments)
    {
        arguments = new Arguments(new WindowOptions("The mind") { Background = Sky }, FirstScene);
        for (var i = 0; i < given.Length; i += 2)
        {
            if (i + 1 < given.Length && arguments.With(given[i], given[i + 1]) is { } next)
            {
                arguments = next;
                continue;
            }
            Console.Error.WriteLine(Usage);
            return false;
        }
        return true;
    }

    private Arguments? With(string name, string value) =>
        name switch
        {
            "--scene" => this with { Scene = value },
            "--picture" => this with { Window = Window with { Screenshot = value } },
            "--seconds" when Number(value, out var seconds) => this with { Window = Window with { Seconds = seconds } },
            "--samples" when Number(value, out var samples) => this with
            {
                Window = Window with { Samples = (int)samples },
            },
            "--size"
                when value.Split('x') is [var width, var height]
                    && Pixels(width, out var w)
                    && Pixels(height, out var h) => this with
            {
                Window = Window with { Width = w, Height = h },
            },
            _ => null,
        };

    private static bool Pixels(string text, out int value) =>
        int.TryParse(text, out value) && value is > 0 and <= 16384;

    private static bool Number(string text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && value >= 0;
}
