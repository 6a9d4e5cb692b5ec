namespace Engine;

/// <summary>One sound under way. The window plays it; without one it runs its time in silence.</summary>
internal sealed class Voice(AudioSource source, AudioClip clip, float scale, bool isOneShot)
{
    public AudioSource Source { get; } = source;

    public AudioClip Clip { get; } = clip;

    public bool IsOneShot { get; } = isOneShot;

    public bool IsPaused { get; set; }

    public bool HasEnded { get; private set; }

    /// <summary>Seconds of the clip that have been played; setting it jumps there.</summary>
    public float Time { get; set; }

    /// <summary>Rises when the time was set from outside.</summary>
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
