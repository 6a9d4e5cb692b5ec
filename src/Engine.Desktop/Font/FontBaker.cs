using System.IO;
using System.IO.Compression;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Makes the interface's font atlas from a font file, beforehand, so that no start has to.</summary>
public static unsafe class FontBaker
{
    private const int Padding = 4;

    /// <summary>Letters besides those of Latin 1.</summary>
    private const string More = "–—‘’“”•…€−";

    public static void Bake(string fontFile, string targetFile)
    {
        int[] letters =
        [
            .. Enumerable.Range(32, 95),
            .. Enumerable.Range(160, 96),
            .. More.Select(letter => (int)letter),
        ];
        var font = WoffFont.ToTrueType(File.ReadAllBytes(fontFile));
        GlyphInfo* glyphs;
        fixed (byte* data = font)
        fixed (int* wanted = letters)
            glyphs = Raylib.LoadFontData(
                data,
                font.Length,
                (int)UiFont.LineHeight,
                wanted,
                letters.Length,
                FontType.Sdf
            );
        Rectangle* places;
        var atlas = Raylib.GenImageFontAtlas(glyphs, &places, letters.Length, (int)UiFont.LineHeight, Padding, 1);
        var size = Math.Max(atlas.Width, atlas.Height);
        var pixels = Distances(atlas, size);
        var table = new Dictionary<char, UiGlyph>();
        for (var i = 0; i < letters.Length; i++)
        {
            var (glyph, place) = (glyphs[i], places[i]);
            table[(char)letters[i]] = new UiGlyph(
                place.X - Padding,
                place.Y - Padding,
                place.Width + 2 * Padding,
                place.Height + 2 * Padding,
                glyph.OffsetX - Padding,
                glyph.OffsetY - Padding,
                glyph.AdvanceX
            );
        }
        Raylib.UnloadImage(atlas);
        Write(targetFile, size, table, pixels);
    }

    /// <summary>The atlas has grey and alpha by turns; the alpha holds the distance.</summary>
    private static byte[] Distances(Raylib_cs.Image atlas, int size)
    {
        var pixels = new byte[size * size];
        for (var y = 0; y < atlas.Height; y++)
        for (var x = 0; x < atlas.Width; x++)
            pixels[y * size + x] = ((byte*)atlas.Data)[(y * atlas.Width + x) * 2 + 1];
        return pixels;
    }

    /// <summary>Writes what <see cref="UiFont"/> reads.</summary>
    private static void Write(string file, int atlasSize, Dictionary<char, UiGlyph> glyphs, byte[] atlas)
    {
        using var writer = new BinaryWriter(new DeflateStream(File.Create(file), CompressionLevel.SmallestSize));
        writer.Write(atlasSize);
        writer.Write(glyphs.Count);
        foreach (var (letter, glyph) in glyphs)
        {
            writer.Write((ushort)letter);
            foreach (
                var value in (float[])
                    [glyph.X, glyph.Y, glyph.Width, glyph.Height, glyph.Left, glyph.Top, glyph.Advance]
            )
                writer.Write(value);
        }
        writer.Write(atlas);
    }
}
