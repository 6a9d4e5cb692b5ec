namespace Engine;

/// <summary>A sound in an Ogg file. Its length is known without a sound device.</summary>
public sealed class AudioClip : DataAsset
{
    public AudioClip() { }

    /// <summary>A silent clip of a given length, for tests.</summary>
    public AudioClip(string name, float length) => (Name, Length) = (name, length);

    /// <summary>The file that holds the sound; empty for a clip without one.</summary>
    public string File { get; private init; } = "";

    /// <summary>Seconds at pitch 1.</summary>
    public float Length { get; private init; }

    /// <summary>Reads the length of an Ogg file; the sound itself is read when it is first heard.</summary>
    public static AudioClip Open(string file)
    {
        using var stream = System.IO.File.OpenRead(file);
        return new AudioClip { File = file, Length = OggLength.Of(stream) };
    }
}
