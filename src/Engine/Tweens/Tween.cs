namespace Engine;

/// <summary>Something that runs for a time and ends. It ends silently when its target goes away.</summary>
public abstract class Tween : IWaitable
{
    /// <summary>Share of a run that rounding may swallow.</summary>
    private const double Tolerance = 1e-6;

    private Ease _ease = Engine.Ease.OutQuad;
    private AnimationCurve? _curve;
    private float _delay;
    private int _loops = 1;
    private bool _isUnscaled;
    private bool _hasBegun;
    private double _elapsed;
    private int _run;
    private bool _isStopped;
    private bool _isOver;
    private Action? _done;

    private protected Tween(EngineObject? target, float duration) =>
        (Target, Duration) = (target, float.IsFinite(duration) ? Math.Max(0, duration) : 0);

    /// <summary>Seconds of one run, without the delay.</summary>
    public virtual float Duration { get; }

    public bool IsRunning { get; internal set; } = true;

    public bool Done => !IsRunning;

    internal EngineObject? Target { get; }

    /// <summary>Delay and all runs; endless ones count as one.</summary>
    internal double TotalDuration => _delay + (double)Duration * Math.Max(1, _loops);

    private protected bool IsYoyo { get; private set; }

    public Tween Ease(Ease ease)
    {
        _ease = ease;
        return this;
    }

    /// <summary>A curve over 0 to 1 in place of an ease.</summary>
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

    /// <summary>Runs so many times, -1 for ever; with yoyo every second run goes back.</summary>
    public Tween Loop(int times = -1, bool yoyo = false)
    {
        (_loops, IsYoyo) = (times == 0 ? 1 : times, yoyo);
        return this;
    }

    /// <summary>Runs in real time, also while the game's time stands still.</summary>
    public Tween Unscaled()
    {
        _isUnscaled = true;
        return this;
    }

    /// <summary>Called when the last run is over, not when the tween is stopped.</summary>
    public Tween OnDone(Action done)
    {
        _done += done;
        return this;
    }

    /// <summary>Leaves everything where it is.</summary>
    public void Stop()
    {
        IsRunning = false;
        _isStopped = true;
    }

    /// <summary>Jumps to the end; one that runs for ever, to the end of its present run.</summary>
    public void Complete()
    {
        if (!IsRunning)
            return;
        if (_loops < 0)
            _loops = _run + 1;
        MoveTo(TotalDuration);
    }

    /// <summary>Called once, when the delay is over.</summary>
    protected abstract void Begin();

    /// <summary>Shows a share of the way.</summary>
    protected abstract void Show(float share);

    /// <summary>Called between two runs, at the end of the earlier one.</summary>
    private protected virtual void EndRun(bool wasBackward) { }

    /// <summary>Stops what runs on a target.</summary>
    internal virtual void StopOn(EngineObject target)
    {
        if (Target == target)
            Stop();
    }

    internal void Advance() => MoveTo(_elapsed + (_isUnscaled ? Time.UnscaledDelta : Time.Delta));

    /// <summary>Shows the start again, as it was found at first.</summary>
    internal virtual void Rewind()
    {
        if (!_hasBegun || _isStopped || Target is { IsDestroyed: true })
            return;
        (_run, _isOver) = (0, false);
        ShowAt(0);
    }

    /// <summary>Stands at a time since the tween's start, delay included.</summary>
    internal void MoveTo(double elapsed)
    {
        _elapsed = elapsed;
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
        var runs =
            Duration > 0 ? time / Duration
            : _loops < 0 ? 0
            : _loops;
        var isOver = _loops > 0 && runs >= _loops - Tolerance;
        var run = isOver ? _loops - 1 : (int)runs;
        for (; _run < run; _run++)
            EndRun(IsBackward(_run));
        _run = run;
        var t = isOver ? 1 : (float)(runs - run);
        ShowAt(IsBackward(run) ? 1 - t : t);
        var wasOver = _isOver;
        _isOver = isOver;
        if (!isOver)
            return;
        IsRunning = false;
        if (!wasOver)
            _done?.Invoke();
    }

    private bool IsBackward(int run) => IsYoyo && run % 2 == 1;

    private void ShowAt(float t) => Show(_curve?.Evaluate(t) ?? _ease.At(t));
}
