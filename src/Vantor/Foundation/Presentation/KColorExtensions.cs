/*
 * Derives colors by replacing single channels and defines fixed dark shades. With(a: 0.5f) on (1,
 * 0, 0, 1) gives (1, 0, 0, 0.5).
 */
namespace Vantor;

public static class KColorExtensions
{
    public static Color With(this Color color, float? r = null, float? g = null, float? b = null, float? a = null) =>
        new(r ?? color.R, g ?? color.G, b ?? color.B, a ?? color.A);
}

public static class ColorUtil
{
    public static readonly Color DarkRed = new(0.6f, 0, 0);
    public static readonly Color DarkGreen = new(0, 0.5f, 0);
    public static readonly Color DarkBlue = new(0, 0, 0.6f);
}
