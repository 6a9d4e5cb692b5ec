using System.Buffers.Binary;

namespace Engine;

/// <summary>Reads how long an Ogg Vorbis file plays.</summary>
internal static class OggLength
{
    /// <summary>Seconds; 0 for anything but an Ogg Vorbis file.</summary>
    public static float Of(ReadOnlySpan<byte> file)
    {
        const int SamplesPlace = 6;
        const int RatePlace = 12;
        var header = file.IndexOf("\x01vorbis"u8);
        var lastPage = file.LastIndexOf("OggS"u8);
        if (
            header < 0
            || lastPage < 0
            || lastPage + SamplesPlace + 8 > file.Length
            || header + RatePlace + 4 > file.Length
        )
            return 0;
        var samples = BinaryPrimitives.ReadInt64LittleEndian(file[(lastPage + SamplesPlace)..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(file[(header + RatePlace)..]);
        return rate > 0 && samples > 0 ? (float)(samples / (double)rate) : 0;
    }
}
