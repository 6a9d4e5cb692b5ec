namespace Engine;

/// <summary>Something that runs for a time and ends. It ends silently when its target goes away.</summary>
public abstract class Tween : IWaitable
{
    private Ease _ease = Engine.Ease.OutQuad;
    private AnimationCurve? _curve;
    private float _delay;
    private int _loops = 1;
    private bool _isUnscaled;
    private bool _hasBegun;
    private float _elapsed;
    private Action? _done;

    private protected Tween(EngineObject? target, float duration) =>
        (Target, Duration) = (target, float.IsFinite(duration) ? Math.Max(0, duration) : 0);

    /// <summary>Seconds of one run, without the delay.</summary>
    public virtual float Duration { get; }

    public bool IsRunning { get; internal set; } = true;

    public bool Done => !IsRunning;

    internal EngineObject? Target { get; }

    /// <summary>Delay and all runs; endless ones count as one.</summary>
    internal float TotalDuration => _delay + Duration * Math.Max(1, _loops);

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
    public void Stop() => IsRunning = false;

    /// <summary>Jumps to the end.</summary>
    public void Complete()
    {
        if (IsRunning)
            MoveTo(TotalDuration);
    }

    /// <summary>Called once, when the delay is over.</summary>
    protected abstract void Begin();

    /// <summary>Shows a share of the way.</summary>
    protected abstract void Show(float share);

    internal void Advance() => MoveTo(_elapsed + (_isUnscaled ? Time.UnscaledDelta : Time.Delta));

    /// <summary>Stands at a time since the tween's start, delay included.</summary>
    internal void MoveTo(float elapsed)
    {
        _elapsed = elapsed;
        if (Target is { IsDestroyed: true })
        {
            IsRunning = false;
            return;
        }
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
        var isOver = _loops > 0 && runs >= _loops;
        var run = isOver ? _loops - 1 : (int)runs;
        var t = isOver ? 1 : runs - run;
        if (IsYoyo && run % 2 == 1)
            t = 1 - t;
        Show(_curve?.Evaluate(t) ?? _ease.At(t));
        if (!isOver)
            return;
        IsRunning = false;
        _done?.Invoke();
    }
}
