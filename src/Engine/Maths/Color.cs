/*
 * Holds a color as four floats and converts it to and from hexadecimal text, with blending done
 * through a four-component vector. Channels are not limited on construction; Lerp clamps only its
 * factor, and ToString clamps each channel as it writes it.
 */
using System.Globalization;

namespace Engine;

/// <summary>Red, green, blue and alpha, each 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public Vector4 ToVector() => new(R, G, B, A);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color Lerp(Color from, Color to, float t)
    {
        var mixed = Vector4.Lerp(from.ToVector(), to.ToVector(), Math.Clamp(t, 0, 1));
        return new Color(mixed.X, mixed.Y, mixed.Z, mixed.W);
    }

    /// <summary>"#RRGGBB" or "#RRGGBBAA"; false for any other text.</summary>
    public static bool TryParse(string text, out Color color)
    {
        color = default;
        if (
            text.Length is not (7 or 9)
            || text[0] != '#'
            || !uint.TryParse(
                text.AsSpan(1),
                NumberStyles.AllowHexSpecifier,
                CultureInfo.InvariantCulture,
                out var value
            )
        )
            return false;
        // Six digits carry no alpha, so an opaque one is appended: "#FF8000" becomes FF8000FF, and
        // both lengths share the unpacking below.
        if (text.Length == 7)
            value = value << 8 | 255;
        color = new Color(
            (value >> 24) / 255f,
            (value >> 16 & 255) / 255f,
            (value >> 8 & 255) / 255f,
            (value & 255) / 255f
        );
        return true;
    }

    public override string ToString()
    {
        // Alpha is written only below 1, so opaque colors stay short. An alpha of 0.999 still
        // gives eight digits, ending in FF.
        return $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{(A < 1 ? Byte(A).ToString("X2", CultureInfo.InvariantCulture) : "")}";

        static int Byte(float value) => (int)MathF.Round(Math.Clamp(value, 0, 1) * 255);
    }
}
