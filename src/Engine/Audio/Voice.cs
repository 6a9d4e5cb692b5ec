namespace Engine;

/// <summary>
/// One playing sound. The window outputs it; without a window it advances silently.
/// Once it has ended, the object is reused for a later sound.
/// </summary>
internal sealed class Voice
{
    /// <summary>Seconds over which a loop fades when it is held and when it goes on, because a hard cut clicks.</summary>
    private const float HoldFade = 0.05f;

    private static long _lastId;
    private float _scale;
    private float _holdVolume;

    /// <summary>Identifies the sound; it changes when the object is reused.</summary>
    public long Id { get; private set; }

    public AudioSource Source { get; private set; }

    public AudioClip Clip { get; private set; }

    public bool IsOneShot { get; private set; }

    public bool IsPaused { get; set; }

    public bool HasEnded { get; private set; }

    /// <summary>Whether it started in this frame.</summary>
    public bool IsNew { get; set; }

    public bool IsMuted { get; set; }

    /// <summary>The playback position in seconds; setting it seeks.</summary>
    public float Time { get; set; }

    /// <summary>Incremented on every seek.</summary>
    public int SeekCount { get; set; }

    public bool Loops => !IsOneShot && Source.Loops;

    /// <summary>Whether it waits at its position for game time to go on.</summary>
    public bool IsHeld => _holdVolume == 0;

    public float Volume => IsMuted ? 0 : Source.EffectiveVolume * _scale * _holdVolume;

    /// <summary>A pause holds loops, such as the hum of a machine, but neither music nor short sounds.</summary>
    private bool MustHold => Engine.Time.Delta == 0 && Loops && Source.Group is not { IgnoresPause: true };

    public void Begin(AudioSource source, AudioClip clip, float scale, bool isOneShot)
    {
        (Id, Source, Clip, _scale, IsOneShot) = (++_lastId, source, clip, scale, isOneShot);
        (IsPaused, HasEnded, Time, SeekCount) = (false, false, 0, 0);
        (IsNew, IsMuted) = (true, false);
        _holdVolume = MustHold ? 0 : 1;
    }

    public void End() => HasEnded = true;

    /// <summary>Unlinks an ended voice from its source, so that it keeps no unloaded scene alive.</summary>
    public void Release()
    {
        Source.Forget(this);
        (Source, Clip) = (null!, null!);
    }

    public void Advance(float seconds)
    {
        if (IsPaused || HasEnded)
            return;
        _holdVolume = MathUtil.MoveTowards(_holdVolume, MustHold ? 0 : 1, seconds / HoldFade);
        if (IsHeld)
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
