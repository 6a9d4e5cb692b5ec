namespace Engine;

/// <summary>An animation that runs for a duration. It ends without callbacks when its target is destroyed.</summary>
public abstract class Tween : IWaitable
{
    /// <summary>The fraction of a loop that may be lost to rounding.</summary>
    private const double Tolerance = 1e-6;

    private Ease _ease = Engine.Ease.OutQuad;
    private AnimationCurve? _curve;
    private float _delay;
    private int _loops = 1;
    private bool _isUnscaled;
    private bool _hasBegun;
    private int _loopIndex;
    private bool _isStopped;
    private bool _isComplete;
    private Action? _onDone;

    private protected Tween(EngineObject? target, float duration) =>
        (Target, Duration) = (target, float.IsFinite(duration) ? Math.Max(0, duration) : 0);

    /// <summary>The duration of one loop in seconds, without the delay.</summary>
    public virtual float Duration { get; }

    public bool IsRunning { get; internal set; } = true;

    public bool Done => !IsRunning;

    internal EngineObject? Target { get; }

    /// <summary>Seconds since the start of the current run, including the delay.</summary>
    internal double Elapsed { get; private protected set; }

    /// <summary>The delay plus all loops; an infinite tween counts as one loop.</summary>
    internal double TotalDuration => _delay + (double)Duration * Math.Max(1, _loops);

    private protected bool IsYoyo { get; private set; }

    public Tween Ease(Ease ease)
    {
        _ease = ease;
        return this;
    }

    /// <summary>Uses a curve over 0 to 1 as the ease.</summary>
    public Tween Ease(AnimationCurve curve)
    {
        _curve = curve;
        return this;
    }

    public Tween After(float delay)
    {
        _delay = Math.Max(0, delay);
        return this;
    }

    /// <summary>Sets the number of loops, -1 for infinite; with yoyo, every second loop plays backward.</summary>
    public Tween Loop(int times = -1, bool yoyo = false)
    {
        (_loops, IsYoyo) = (times == 0 ? 1 : times, yoyo);
        return this;
    }

    /// <summary>Uses unscaled time, so it keeps running while the game is paused.</summary>
    public Tween Unscaled()
    {
        _isUnscaled = true;
        return this;
    }

    /// <summary>Adds a callback for when the last loop ends; it is not called when the tween is stopped.</summary>
    public Tween OnDone(Action done)
    {
        _onDone += done;
        return this;
    }

    /// <summary>Stops at the current value.</summary>
    public void Stop()
    {
        IsRunning = false;
        _isStopped = true;
    }

    /// <summary>Jumps to the end; an infinite tween jumps to the end of its current loop.</summary>
    public void Complete()
    {
        if (!IsRunning || _isComplete)
            return;
        if (_loops < 0)
            _loops = _loopIndex + 1;
        MoveTo(TotalDuration);
    }

    /// <summary>Called once, when the delay has elapsed.</summary>
    protected abstract void Begin();

    /// <summary>Applies the eased progress.</summary>
    protected abstract void Show(float progress);

    /// <summary>Called at the end of a loop that another one follows.</summary>
    private protected virtual void EndRun(bool wasBackward) { }

    /// <summary>Stops the tween if it runs on the target.</summary>
    internal virtual void StopOn(EngineObject target)
    {
        if (Target == target)
            Stop();
    }

    internal void Advance() => MoveTo(Elapsed + (_isUnscaled ? Time.UnscaledDelta : Time.Delta));

    /// <summary>Restores the start value captured when the tween began.</summary>
    internal virtual void Rewind()
    {
        Elapsed = 0;
        if (!_hasBegun || _isStopped || Target is { IsDestroyed: true })
            return;
        (_loopIndex, _isComplete) = (0, false);
        ApplyAt(0);
    }

    /// <summary>Seeks to a time since the tween's start, including the delay.</summary>
    internal void MoveTo(double elapsed)
    {
        Elapsed = elapsed;
        if (_isStopped || Target is { IsDestroyed: true })
        {
            IsRunning = false;
            return;
        }
        IsRunning = true;
        var time = elapsed - _delay;
        if (time < 0)
            return;
        if (!_hasBegun)
        {
            _hasBegun = true;
            Begin();
        }
        var loopsElapsed =
            Duration > 0 ? time / Duration
            : _loops < 0 ? 0
            : _loops;
        var isComplete = _loops > 0 && loopsElapsed >= _loops - Tolerance;
        var loopIndex = isComplete ? _loops - 1 : (int)loopsElapsed;
        for (; _loopIndex < loopIndex; _loopIndex++)
        {
            EndRun(IsBackward(_loopIndex));
            if (!IsRunning)
                return;
        }
        _loopIndex = loopIndex;
        var t = isComplete ? 1 : (float)(loopsElapsed - loopIndex);
        var wasComplete = _isComplete;
        // Set before the update, which may itself complete or stop the tween.
        _isComplete = isComplete;
        ApplyAt(IsBackward(loopIndex) ? 1 - t : t);
        if (!isComplete)
            return;
        IsRunning = false;
        if (!wasComplete && !_isStopped)
            _onDone?.Invoke();
    }

    private bool IsBackward(int loopIndex) => IsYoyo && loopIndex % 2 == 1;

    private void ApplyAt(float t) => Show(_curve?.Evaluate(t) ?? _ease.At(t));
}
