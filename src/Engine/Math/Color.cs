using System.Globalization;

namespace Engine;

/// <summary>Red, green, blue and alpha, each 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>Without alpha.</summary>
    public Vector3 Rgb => new(R, G, B);

    public Vector4 ToVector() => new(R, G, B, A);

    /// <summary>Packs one byte per channel with red in the lowest, the layout that textures and the GPU use.</summary>
    public uint ToBytes()
    {
        var bytes = Vector4.Clamp(ToVector(), Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24;
    }

    public static Color FromBytes(uint bytes) =>
        new((bytes & 255) / 255f, (bytes >> 8 & 255) / 255f, (bytes >> 16 & 255) / 255f, (bytes >> 24) / 255f);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color Lerp(Color from, Color to, float t)
    {
        var mixed = Vector4.Lerp(from.ToVector(), to.ToVector(), Math.Clamp(t, 0, 1));
        return new Color(mixed.X, mixed.Y, mixed.Z, mixed.W);
    }

    /// <summary>Parses "#RRGGBB" or "#RRGGBBAA"; throws <see cref="FormatException"/> for any other text.</summary>
    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"{text} is not a color such as #FF8000");

    /// <summary>Parses "#RRGGBB" or "#RRGGBBAA"; returns false for any other text.</summary>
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
        return $"#{ToByte(R):X2}{ToByte(G):X2}{ToByte(B):X2}{(A < 1 ? ToByte(A).ToString("X2", CultureInfo.InvariantCulture) : "")}";

        static int ToByte(float value) => (int)MathF.Round(Math.Clamp(value, 0, 1) * 255);
    }
}
