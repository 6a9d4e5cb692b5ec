namespace Engine;

/// <summary>Something that plays on a layer. It is kept at weight 0 after a fade and used again by its key.</summary>
public abstract class AnimationState
{
    /// <summary>Just before the first moment, so that an event at 0 is raised.</summary>
    private const double BeforeStart = -1e-6;

    private double _cycles;
    private double _told = BeforeStart;
    private float _from;
    private bool _endTold;
    private float _fadeSpeed;

    /// <summary>What the state is found by.</summary>
    public object? Key { get; set; }

    public AnimationLayer? Layer { get; internal set; }

    public float Speed { get; set; } = 1;

    public float Weight { get; set; }

    public float TargetWeight { get; private set; }

    /// <summary>The weight with that of the layer.</summary>
    public float EffectiveWeight => Weight * (Layer?.Weight ?? 1);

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
            _cycles = float.IsFinite(value) ? value : 0;
            _told = _cycles == 0 ? BeforeStart : _cycles;
            _endTold = _cycles >= 1;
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
        Weight = TargetWeight = _fadeSpeed = 0;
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
            Weight = weight;
    }

    /// <summary>Raises what the time reached last frame has passed.</summary>
    internal void RaiseEvents()
    {
        if (!IsPlaying)
            return;
        var (from, to) = (_told, _cycles);
        _told = _cycles;
        Events.Raise(from, to);
        if (_endTold || to < 1 || !IsPlaying)
            return;
        _endTold = true;
        Events.End?.Invoke();
    }

    internal void Advance(float seconds)
    {
        _from = NormalizedTime;
        if (Weight != TargetWeight)
        {
            Weight = Maths.MoveTowards(Weight, TargetWeight, _fadeSpeed * seconds);
            if (Weight <= 0 && TargetWeight <= 0)
                IsPlaying = false;
        }
        if (!IsPlaying)
            return;
        // A state without length is over with its first frame.
        _cycles = Length > 0 ? _cycles + seconds * Speed / Length : 1;
        if (!Loops && _cycles > 1)
            _cycles = 1;
    }

    /// <summary>Adds the state's pose to the layer that is being blended.</summary>
    internal abstract void Blend(AnimationRig rig, float weight);

    private protected void Add(AnimationRig rig, AnimationClip clip, RigTrack[] tracks, float weight)
    {
        rig.Add(clip, tracks, clip.TimeAt(NormalizedTime), weight);
        if (clip.MovesRoot)
            rig.RootStep += clip.RootStep(_from, NormalizedTime) * weight;
    }
}
