/*
 * Turns a font file into a compressed file of glyph metrics and a signed distance atlas. `Bake`
 * unpacks the font, lets the graphics library render and pack the glyphs, widens their rectangles
 * by the padding, and passes the metrics and the distances to `Write`. Glyphs, rectangles and code
 * points share one index throughout.
 */
using System.IO;
using System.IO.Compression;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Bakes the UI font atlas from a font file offline, so that startup doesn't have to.</summary>
public static unsafe class FontBaker
{
    private const int Padding = 4;

    /// <summary>Characters baked in addition to Latin-1.</summary>
    private const string ExtraCharacters = "–—‘’“”•…€−";

    public static void Bake(string fontFile, string targetFile)
    {
        // Covers 32 to 126 and 160 to 255, which leaves out the control characters between them.
        int[] codePoints =
        [
            .. Enumerable.Range(32, 95),
            .. Enumerable.Range(160, 96),
            .. ExtraCharacters.Select(character => (int)character),
        ];
        var font = WoffFont.ToTrueType(File.ReadAllBytes(fontFile));
        GlyphInfo* glyphs;
        fixed (byte* data = font)
        fixed (int* codePointData = codePoints)
            glyphs = Raylib.LoadFontData(
                data,
                font.Length,
                (int)UiFont.LineHeight,
                codePointData,
                codePoints.Length,
                FontType.Sdf
            );
        Rectangle* rects;
        var atlas = Raylib.GenImageFontAtlas(glyphs, &rects, codePoints.Length, (int)UiFont.LineHeight, Padding, 1);
        // The file stores a single size, so the atlas becomes a square with the longer side.
        var size = Math.Max(atlas.Width, atlas.Height);
        var pixels = Distances(atlas, size);
        var table = new Dictionary<char, UiGlyph>();
        for (var i = 0; i < codePoints.Length; i++)
        {
            var (glyph, rect) = (glyphs[i], rects[i]);
            // The distance field extends into the padding, so the quad has to include it. A 12 x
            // 18 rectangle at (10, 20) becomes 20 x 26 at (6, 16); the offsets move back by the
            // same 4, which keeps the glyph in place. The advance stays unpadded.
            table[(char)codePoints[i]] = new UiGlyph(
                rect.X - Padding,
                rect.Y - Padding,
                rect.Width + 2 * Padding,
                rect.Height + 2 * Padding,
                glyph.OffsetX - Padding,
                glyph.OffsetY - Padding,
                glyph.AdvanceX
            );
        }
        Raylib.UnloadImage(atlas);
        Write(targetFile, size, table, pixels);
    }

    /// <summary>The atlas interleaves gray and alpha; the alpha channel holds the signed distance.</summary>
    private static byte[] Distances(Raylib_cs.Image atlas, int size)
    {
        // Rows move from the atlas width to the square's stride. If the atlas is 512 x 256, rows
        // 256 to 511 remain zero.
        var pixels = new byte[size * size];
        for (var y = 0; y < atlas.Height; y++)
        for (var x = 0; x < atlas.Width; x++)
            pixels[y * size + x] = ((byte*)atlas.Data)[(y * atlas.Width + x) * 2 + 1];
        return pixels;
    }

    /// <summary>Writes the format that <see cref="UiFont"/> reads.</summary>
    private static void Write(string file, int atlasSize, Dictionary<char, UiGlyph> glyphs, byte[] atlas)
    {
        using var writer = new BinaryWriter(new DeflateStream(File.Create(file), CompressionLevel.SmallestSize));
        writer.Write(atlasSize);
        writer.Write(glyphs.Count);
        foreach (var (character, glyph) in glyphs)
        {
            // Written as a number because `BinaryWriter` would encode a char as UTF-8, with a
            // varying length. Each glyph thus takes 2 + 7 * 4 = 30 bytes.
            writer.Write((ushort)character);
            foreach (
                var value in (float[])
                    [glyph.X, glyph.Y, glyph.Width, glyph.Height, glyph.Left, glyph.Top, glyph.Advance]
            )
                writer.Write(value);
        }
        // No length precedes the pixels; it follows from the atlas size written first.
        writer.Write(atlas);
    }
}
