using System.IO;
using System.IO.Compression;

namespace Engine;

/// <summary>A glyph's rect in the atlas and its offset and advance on the line, all in atlas pixels.</summary>
internal readonly record struct UiGlyph(
    float X,
    float Y,
    float Width,
    float Height,
    float Left,
    float Top,
    float Advance
);

/// <summary>The UI font, as signed distance fields baked by <c>mind --font</c>.</summary>
public static class UiFont
{
    /// <summary>Height of a line in the atlas.</summary>
    internal const float LineHeight = 64;

    /// <summary>
    /// The distance from the top of a line to the center of its capitals, as a fraction of the line height.
    /// </summary>
    internal const float CapitalMiddle = 0.4835f;

    private const string Source = "Engine.UI.Font.bin";
    private static readonly Dictionary<char, UiGlyph> Glyphs = [];
    private static readonly UiGlyph Missing;

    static UiFont()
    {
        using var packed = typeof(UiFont).Assembly.GetManifestResourceStream(Source);
        if (packed is null)
            throw new InvalidOperationException($"The embedded resource {Source} is missing");
        using var reader = new BinaryReader(new DeflateStream(packed, CompressionMode.Decompress));
        AtlasSize = reader.ReadInt32();
        for (var count = reader.ReadInt32(); count > 0; count--)
            Glyphs.Add((char)reader.ReadUInt16(), ReadGlyph(reader));
        Missing = Glyphs['?'];
        Atlas = reader.ReadBytes(AtlasSize * AtlasSize);
    }

    /// <summary>Width and height of the atlas.</summary>
    internal static int AtlasSize { get; }

    /// <summary>
    /// One byte per pixel: the signed distance to the glyph's edge, 128 on the edge and higher inside.
    /// </summary>
    internal static byte[] Atlas { get; }

    public static float Width(ReadOnlySpan<char> text, float size)
    {
        var width = 0f;
        foreach (var character in text)
            width += Glyph(character).Advance;
        return width * size / LineHeight;
    }

    internal static UiGlyph Glyph(char character) => Glyphs.TryGetValue(character, out var glyph) ? glyph : Missing;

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
