namespace Engine;

/// <summary>A sound in an Ogg file. Its length is available without an audio device.</summary>
public sealed class AudioClip : DataAsset
{
    public AudioClip() { }

    /// <summary>A silent clip of a given length, for tests.</summary>
    public AudioClip(string name, float length) => (Name, Length) = (name, length);

    /// <summary>The path of the sound file; empty for a silent clip.</summary>
    public string File { get; private init; } = "";

    /// <summary>The length in seconds at pitch 1.</summary>
    public float Length { get; private init; }

    /// <summary>Reads only the length of an Ogg file; the samples are loaded on first playback.</summary>
    public static AudioClip Open(string file)
    {
        using var stream = System.IO.File.OpenRead(file);
        return new AudioClip { File = file, Length = OggLength.Of(stream) };
    }
}
