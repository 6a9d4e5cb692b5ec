namespace Engine;

/// <summary>One playing sound. The window outputs it; without a window it advances silently.</summary>
internal sealed class Voice(AudioSource source, AudioClip clip, float scale, bool isOneShot)
{
    public AudioSource Source { get; } = source;

    public AudioClip Clip { get; } = clip;

    public bool IsOneShot { get; } = isOneShot;

    public bool IsPaused { get; set; }

    public bool HasEnded { get; private set; }

    /// <summary>The playback position in seconds; setting it seeks.</summary>
    public float Time { get; set; }

    /// <summary>Incremented on every seek.</summary>
    public int Jumps { get; set; }

    public bool Loops => !IsOneShot && Source.Loops;

    public float Volume => Source.Loudness * scale;

    public void End() => HasEnded = true;

    public void Advance(float seconds)
    {
        if (IsPaused || HasEnded)
            return;
        Time += seconds * Source.Pitch;
        if (Time < Clip.Length && Time >= 0)
            return;
        if (Loops && Clip.Length > 0)
            Time = MathUtil.Repeat(Time, Clip.Length);
        else
            HasEnded = true;
    }
}
