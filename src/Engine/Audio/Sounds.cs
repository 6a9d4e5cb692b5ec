namespace Engine;

/// <summary>All playing voices and the master volume.</summary>
public static class Sounds
{
    /// <summary>Copies of a clip that start within this many seconds count as one sound.</summary>
    private const float CopySeconds = 0.05f;

    private static readonly List<Voice> Playing = [];
    private static readonly Stack<Voice> Spare = new();
    private static float _volume = 1;

    static Sounds() =>
        Runtime.OnReset(() =>
        {
            Playing.Clear();
            (_volume, IsPaused) = (1, false);
        });

    public static float Volume
    {
        get => _volume;
        set => _volume = Math.Clamp(value, 0, 1);
    }

    /// <summary>Pauses all sounds.</summary>
    public static bool IsPaused { get; set; }

    internal static List<Voice> Voices => Playing;

    internal static Voice Start(AudioSource source, AudioClip clip, float scale, bool isOneShot)
    {
        var voice = Spare.TryPop(out var spare) ? spare : new Voice();
        voice.Begin(source, clip, scale, isOneShot);
        Playing.Add(voice);
        return voice;
    }

    internal static void Advance(float seconds)
    {
        foreach (var voice in Playing)
            if (voice.IsNew)
                Introduce(voice);
        if (!IsPaused)
            foreach (var voice in Playing)
                voice.Advance(seconds);
        foreach (var voice in Playing)
        {
            if (!voice.HasEnded)
                continue;
            voice.Release();
            Spare.Push(voice);
        }
        Playing.RemoveAll(static voice => voice.HasEnded);
    }

    /// <summary>
    /// Keeps only the loudest of several copies that start together: their sum would clip, and sounds no different.
    /// </summary>
    private static void Introduce(Voice voice)
    {
        voice.IsNew = false;
        foreach (var other in Playing)
        {
            if (other == voice || !IsCopy(voice, other))
                continue;
            if (other.Volume >= voice.Volume)
                voice.IsMuted = true;
            else
                other.IsMuted = true;
        }
    }

    private static bool IsCopy(Voice voice, Voice other) =>
        other.Clip == voice.Clip
        && voice is { HasEnded: false, Loops: false }
        && other is { HasEnded: false, Loops: false, IsPaused: false, IsNew: false, Time: < CopySeconds };
}
