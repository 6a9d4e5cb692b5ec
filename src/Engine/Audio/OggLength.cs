using System.Buffers.Binary;
using System.IO;

namespace Engine;

/// <summary>Reads the duration of an Ogg Vorbis file from its first and last pages.</summary>
internal static class OggLength
{
    private const int MaxPageSize = 65_307;

    /// <summary>The duration in seconds; 0 if the file is not Ogg Vorbis.</summary>
    public static float Of(Stream file)
    {
        const int SamplesOffset = 6;
        const int RateOffset = 12;
        Span<byte> start = stackalloc byte[128];
        start = start[..file.ReadAtLeast(start, start.Length, throwOnEndOfStream: false)];
        var end = new byte[Math.Min(file.Length, MaxPageSize)];
        file.Seek(-end.Length, SeekOrigin.End);
        file.ReadExactly(end);
        var header = start.IndexOf("\x01vorbis"u8);
        var lastPage = end.AsSpan().LastIndexOf("OggS"u8);
        if (
            header < 0
            || lastPage < 0
            || header + RateOffset + 4 > start.Length
            || lastPage + SamplesOffset + 8 > end.Length
        )
            return 0;
        var samples = BinaryPrimitives.ReadInt64LittleEndian(end.AsSpan(lastPage + SamplesOffset));
        var rate = BinaryPrimitives.ReadInt32LittleEndian(start[(header + RateOffset)..]);
        return rate > 0 && samples > 0 ? (float)(samples / (double)rate) : 0;
    }
}
