using System.IO;
using System.IO.Compression;

namespace Engine;

/// <summary>One letter: its place in the atlas, and where it stands on the line, all in the atlas's pixels.</summary>
internal readonly record struct UiGlyph(
    float X,
    float Y,
    float Width,
    float Height,
    float Left,
    float Top,
    float Advance
);

/// <summary>The one typeface of the interface, as distance fields that <c>mind --font</c> has made beforehand.</summary>
public static class UiFont
{
    /// <summary>Height of a line in the atlas.</summary>
    internal const float LineHeight = 64;

    /// <summary>From the top of a line to the middle of its capitals, as a share of its height.</summary>
    internal const float CapitalMiddle = 0.4835f;

    private const string Source = "Engine.UI.Font.bin";
    private static readonly Dictionary<char, UiGlyph> Glyphs = [];
    private static readonly UiGlyph Missing;

    static UiFont()
    {
        using var packed = typeof(UiFont).Assembly.GetManifestResourceStream(Source);
        if (packed is null)
            throw new InvalidOperationException($"The build lacks {Source}");
        using var reader = new BinaryReader(new DeflateStream(packed, CompressionMode.Decompress));
        AtlasSize = reader.ReadInt32();
        for (var count = reader.ReadInt32(); count > 0; count--)
            Glyphs.Add((char)reader.ReadUInt16(), ReadGlyph(reader));
        Missing = Glyphs['?'];
        Atlas = reader.ReadBytes(AtlasSize * AtlasSize);
    }

    /// <summary>Width and height of the atlas.</summary>
    internal static int AtlasSize { get; }

    /// <summary>One byte a pixel: the distance to the letter's edge, 128 on it, more inside.</summary>
    internal static byte[] Atlas { get; }

    public static float Width(ReadOnlySpan<char> text, float size)
    {
        var width = 0f;
        foreach (var letter in text)
            width += Glyph(letter).Advance;
        return width * size / LineHeight;
    }

    internal static UiGlyph Glyph(char letter) => Glyphs.TryGetValue(letter, out var glyph) ? glyph : Missing;

    private static UiGlyph ReadGlyph(BinaryReader reader) =>
        new(
            reader.ReadSingle(),
            reader.ReadSingle(),
            reader.ReadSingle(),
            reader.ReadSingle(),
            reader.ReadSingle(),
            reader.ReadSingle(),
            reader.ReadSingle()
        );
}
