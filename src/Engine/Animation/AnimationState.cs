namespace Engine;

/// <summary>An animation playing on a layer. After fading out it stays at weight 0 and is reused by its key.</summary>
public abstract class AnimationState
{
    /// <summary>Just before time 0, so that an event at 0 is raised.</summary>
    private const double BeforeStart = -1e-6;

    /// <summary>Fast enough to end any clip within a frame, without looping through billions of cycles.</summary>
    private const float MaxSpeed = 10_000;

    private double _cycles;
    private float _weight;

    /// <summary>
    /// Incremented whenever the time is set, which cancels the remaining callbacks of the previous playback.
    /// </summary>
    private int _playbackId;
    private double _eventsRaisedUntil = BeforeStart;
    private double _previousCycles;
    private bool _endRaised;
    private float _fadeSpeed;

    /// <summary>The key under which the player caches the state.</summary>
    public object? Key { get; set; }

    public AnimationLayer? Layer { get; internal set; }

    public float Speed
    {
        get;
        set => field = LimitSpeed(value, field);
    } = 1;

    /// <summary>Setting it cancels a fade.</summary>
    public float Weight
    {
        get => _weight;
        set
        {
            if (!float.IsFinite(value))
                return;
            _weight = TargetWeight = value;
            _fadeSpeed = 0;
        }
    }

    public float TargetWeight { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>The length of one cycle in seconds.</summary>
    public abstract float Length { get; }

    public abstract bool Loops { get; }

    /// <summary>Time in cycles; a non-looping state stops at exactly 1. Setting it raises no event.</summary>
    public float NormalizedTime
    {
        get => (float)_cycles;
        set
        {
            _cycles = MathUtil.Finite(value, 0);
            _eventsRaisedUntil = _cycles == 0 ? BeforeStart : _cycles;
            _endRaised = _cycles >= 1;
            _playbackId++;
        }
    }

    /// <summary>Time in seconds.</summary>
    public float Time
    {
        get => (float)(_cycles * Length);
        set => NormalizedTime = Length > 0 ? value / Length : 0;
    }

    public AnimationEvents Events { get; set; } = new([]);

    /// <summary>Stops immediately, at weight 0 and time 0, without raising the end event.</summary>
    public void Stop()
    {
        IsPlaying = false;
        Weight = 0;
        NormalizedTime = 0;
    }

    /// <summary>Returns the old speed instead of NaN.</summary>
    internal static float LimitSpeed(float value, float old) =>
        float.IsNaN(value) ? old : Math.Clamp(value, -MaxSpeed, MaxSpeed);

    internal void Play(bool fromStart)
    {
        var hasEnded = !Loops && _cycles >= 1;
        if (fromStart || hasEnded || !IsPlaying || Weight <= 0)
            NormalizedTime = 0;
        IsPlaying = true;
    }

    internal void FadeTo(float weight, float duration)
    {
        TargetWeight = weight;
        _fadeSpeed = duration > 0 ? Math.Abs(weight - Weight) / duration : 0;
        if (duration <= 0)
            _weight = weight;
        StopIfFadedOut();
    }

    /// <summary>Raises the events that the last advance passed.</summary>
    internal void RaiseEvents()
    {
        if (!IsPlaying)
            return;
        var (from, to, playbackId) = (_eventsRaisedUntil, _cycles, _playbackId);
        _eventsRaisedUntil = _cycles;
        var firstCycle = Loops && from != BeforeStart ? Math.Floor(from) : 0;
        // A huge time no longer advances, and incrementing it would loop forever.
        var lastCycle =
            to <= from ? -1
            : Loops ? to
            : 0;
        for (var cycle = firstCycle; cycle <= lastCycle; cycle++)
        for (var i = 0; i < Events.Capacity; i++)
            if (cycle + Events.TimeAt(i) is var at && at > from && at <= to && playbackId == _playbackId && IsPlaying)
                Events.Raise(i);
        if (_endRaised || to < 1 || playbackId != _playbackId || !IsPlaying)
            return;
        _endRaised = true;
        Events.End?.Invoke();
    }

    internal void Advance(float seconds)
    {
        _previousCycles = _cycles;
        if (Weight != TargetWeight)
        {
            _weight = MathUtil.MoveTowards(_weight, TargetWeight, _fadeSpeed * seconds);
            StopIfFadedOut();
        }
        if (!IsPlaying)
            return;
        // A state of zero length ends on its first frame.
        _cycles = Length > 0 ? _cycles + seconds * Speed / Length : 1;
        if (!Loops)
            _cycles = Math.Clamp(_cycles, 0, 1);
    }

    /// <summary>Adds the state's pose to the layer being blended.</summary>
    internal abstract void Blend(AnimationRig rig, float weight);

    private void StopIfFadedOut()
    {
        if (Weight <= 0 && TargetWeight <= 0)
            IsPlaying = false;
    }

    private protected void Add(AnimationRig rig, AnimationClip clip, RigTrack[] tracks, float weight)
    {
        rig.Add(clip, tracks, clip.TimeAt(_cycles), weight);
        if (clip.MovesRoot)
            rig.RootStep += clip.RootStep(_previousCycles, _cycles) * weight;
    }
}
