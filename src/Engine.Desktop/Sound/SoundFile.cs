using System.IO;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// A clip's sound file, in memory. On Windows the audio library can't open every path, so it only ever gets bytes.
/// </summary>
internal sealed class SoundFile
{
    private const string Format = ".ogg";
    private const float MaxShortSoundSeconds = 5;

    /// <summary>Pinned, because streams read from it as long as they play.</summary>
    private readonly byte[] _bytes;
    private Sound? _decoded;

    /// <exception cref="IOException">The file can't be read.</exception>
    public SoundFile(string path)
    {
        using var file = File.OpenRead(path);
        _bytes = GC.AllocateUninitializedArray<byte>((int)file.Length, pinned: true);
        file.ReadExactly(_bytes);
    }

    /// <summary>Returns null if the file isn't a valid sound.</summary>
    public Playback? Play(Voice voice)
    {
        if (voice.Loops || voice.Clip.Length > MaxShortSoundSeconds)
        {
            var music = Raylib.LoadMusicStreamFromMemory(Format, _bytes);
            return Raylib.IsMusicValid(music) ? new StreamedSound(voice, music) : null;
        }
        var sound = _decoded ??= Decode();
        return Raylib.IsSoundValid(sound) ? new ShortSound(sound) : null;
    }

    public void Unload()
    {
        if (_decoded is { } sound)
            Raylib.UnloadSound(sound);
    }

    private Sound Decode()
    {
        var wave = Raylib.LoadWaveFromMemory(Format, _bytes);
        var sound = Raylib.LoadSoundFromWave(wave);
        Raylib.UnloadWave(wave);
        return sound;
    }
}
