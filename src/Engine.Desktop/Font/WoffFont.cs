/*
 * Rebuilds a TrueType file from a WOFF container, whose numbers are big-endian like those of the
 * result. `ToTrueType` returns a font that isn't wrapped as the same array. Otherwise it writes
 * the header, then for each table a directory record and the unpacked data.
 */
using System.Buffers.Binary;
using System.IO;
using System.IO.Compression;

namespace Engine.Desktop;

/// <summary>Unpacks a WOFF 1 font into the TrueType file that it wraps.</summary>
internal static class WoffFont
{
    private const uint Signature = 0x774F4646;
    private const uint TrueType = 0x00010000;
    private const uint OpenType = 0x4F54544F;
    private const int HeaderSize = 44;
    private const int EntrySize = 20;

    public static byte[] ToTrueType(byte[] woff)
    {
        var signature = U32(woff, 0);
        if (signature is TrueType or OpenType)
            return woff;
        // The graphics library would crash.
        if (signature != Signature)
            throw new InvalidDataException("This is not a font file.");
        var tables = BinaryPrimitives.ReadUInt16BigEndian(woff.AsSpan(12));
        // The WOFF header states the unpacked size of the whole font, so the array never grows.
        var font = new byte[U32(woff, 16)];
        WriteHeader(font, U32(woff, 4), tables);
        // Table data starts after the 12-byte header and one 16-byte record per table: at 172 for
        // 10 tables.
        var offset = 12 + tables * 16;
        for (var i = 0; i < tables; i++)
        {
            var entry = HeaderSize + i * EntrySize;
            var (sourceOffset, compressedSize, size) = (
                (int)U32(woff, entry + 4),
                (int)U32(woff, entry + 8),
                (int)U32(woff, entry + 12)
            );
            // The field order differs: WOFF has tag, offset, compressed size, size and checksum,
            // while the target has tag, checksum, offset and size.
            var target = font.AsSpan(12 + i * 16);
            BinaryPrimitives.WriteUInt32BigEndian(target, U32(woff, entry));
            BinaryPrimitives.WriteUInt32BigEndian(target[4..], U32(woff, entry + 16));
            BinaryPrimitives.WriteUInt32BigEndian(target[8..], (uint)offset);
            BinaryPrimitives.WriteUInt32BigEndian(target[12..], (uint)size);
            // Equal sizes mark a table that is stored without compression; inflating it would
            // fail.
            if (compressedSize == size)
            {
                woff.AsSpan(sourceOffset, size).CopyTo(font.AsSpan(offset));
            }
            else
            {
                using var table = new ZLibStream(
                    new MemoryStream(woff, sourceOffset, compressedSize),
                    CompressionMode.Decompress
                );
                table.ReadExactly(font, offset, size);
            }
            // Tables start at multiples of four, so a size of 13 advances by 16. The skipped bytes
            // are already zero.
            offset += (size + 3) & ~3;
        }
        return font;
    }

    private static void WriteHeader(byte[] font, uint flavor, int tables)
    {
        // Finds the largest power of two that isn't above the table count, for the directory's
        // binary search fields. Ten tables give 8 and 3, so the values are 10, 128, 3 and 32.
        var (power, exponent) = (1, 0);
        while (power * 2 <= tables)
            (power, exponent) = (power * 2, exponent + 1);
        BinaryPrimitives.WriteUInt32BigEndian(font, flavor);
        ReadOnlySpan<int> values = [tables, power * 16, exponent, tables * 16 - power * 16];
        for (var i = 0; i < values.Length; i++)
            BinaryPrimitives.WriteUInt16BigEndian(font.AsSpan(4 + i * 2), (ushort)values[i]);
    }

    private static uint U32(byte[] data, int offset) => BinaryPrimitives.ReadUInt32BigEndian(data.AsSpan(offset));
}
