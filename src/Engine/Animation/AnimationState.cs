namespace Engine;

/// <summary>Something that plays on a layer. It is kept at weight 0 after a fade and used again by its key.</summary>
public abstract class AnimationState
{
    /// <summary>Just before the first moment, so that an event at 0 is raised.</summary>
    private const double BeforeStart = -1e-6;

    private double _cycles;
    private float _weight;

    /// <summary>Counts the times that time was set, so that callbacks of an earlier play end with it.</summary>
    private int _play;
    private double _recorded = BeforeStart;
    private double _from;
    private bool _endRaised;
    private float _fadeSpeed;

    /// <summary>What the state is found by.</summary>
    public object? Key { get; set; }

    public AnimationLayer? Layer { get; internal set; }

    public float Speed { get; set; } = 1;

    /// <summary>Setting it ends a fade.</summary>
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

    /// <summary>Seconds of one cycle.</summary>
    public abstract float Length { get; }

    public abstract bool Loops { get; }

    /// <summary>Time in cycles; a non-looping state stops at exactly 1. Setting it raises no event.</summary>
    public float NormalizedTime
    {
        get => (float)_cycles;
        set
        {
            _cycles = MathUtil.Finite(value, 0);
            _recorded = _cycles == 0 ? BeforeStart : _cycles;
            _endRaised = _cycles >= 1;
            _play++;
        }
    }

    /// <summary>Time in seconds.</summary>
    public float Time
    {
        get => (float)(_cycles * Length);
        set => NormalizedTime = Length > 0 ? value / Length : 0;
    }

    public AnimationEvents Events { get; set; } = new([]);

    /// <summary>Ends at once, at weight 0 and time 0, without an end event.</summary>
    public void Stop()
    {
        IsPlaying = false;
        Weight = 0;
        NormalizedTime = 0;
    }

    internal void Play(bool fromStart)
    {
        var isOver = !Loops && _cycles >= 1;
        if (fromStart || isOver || !IsPlaying || Weight <= 0)
            NormalizedTime = 0;
        IsPlaying = true;
    }

    internal void FadeTo(float weight, float duration)
    {
        TargetWeight = weight;
        _fadeSpeed = duration > 0 ? Math.Abs(weight - Weight) / duration : 0;
        if (duration <= 0)
            _weight = weight;
    }

    /// <summary>Raises what the time reached last frame has passed.</summary>
    internal void RaiseEvents()
    {
        if (!IsPlaying)
            return;
        var (from, to, play) = (_recorded, _cycles, _play);
        _recorded = _cycles;
        if (to > from)
            for (var cycle = Math.Floor(from); cycle <= to; cycle++)
            for (var i = 0; i < Events.Capacity; i++)
                if (cycle + Events.TimeAt(i) is var at && at > from && at <= to && play == _play)
                    Events.Raise(i);
        if (_endRaised || to < 1 || play != _play || !IsPlaying)
            return;
        _endRaised = true;
        Events.End?.Invoke();
    }

    internal void Advance(float seconds)
    {
        _from = _cycles;
        if (Weight != TargetWeight)
        {
            _weight = MathUtil.MoveTowards(_weight, TargetWeight, _fadeSpeed * seconds);
            if (Weight <= 0 && TargetWeight <= 0)
                IsPlaying = false;
        }
        if (!IsPlaying)
            return;
        // A state without length is over with its first frame.
        _cycles = Length > 0 ? _cycles + seconds * Speed / Length : 1;
        if (!Loops)
            _cycles = Math.Clamp(_cycles, 0, 1);
    }

    /// <summary>Adds the state's pose to the layer that is being blended.</summary>
    internal abstract void Blend(AnimationRig rig, float weight);

    private protected void Add(AnimationRig rig, AnimationClip clip, RigTrack[] tracks, float weight)
    {
        rig.Add(clip, tracks, clip.TimeAt(_cycles), weight);
        if (clip.MovesRoot)
            rig.RootStep += clip.RootStep(_from, _cycles) * weight;
    }
}
