namespace Engine;

/// <summary>All playing voices and the master volume.</summary>
public static class Sounds
{
    private static readonly List<Voice> Playing = [];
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

    internal static void Start(Voice voice) => Playing.Add(voice);

    internal static void Advance(float seconds)
    {
        if (!IsPaused)
            foreach (var voice in Playing)
                voice.Advance(seconds);
        Playing.RemoveAll(static voice => voice.HasEnded);
    }
}
