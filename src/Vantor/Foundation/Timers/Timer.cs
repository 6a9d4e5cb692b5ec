namespace Vantor;

/// <summary>Counts towards its duration whenever its owner ticks it, and tells when it got there.</summary>
public sealed class Timer
{
    [Serialized]
    private float duration = 1;

    [Serialized]
    private float elapsedTime;

    [Serialized]
    private bool isFinished;

    [Serialized]
    private bool isFinishedTrigger;

    [Serialized]
    private bool _isFinishedForward;

    [Serialized]
    private bool _isFinishedBackward;

    [Serialized]
    private bool isUnscaled;

    private readonly CallbackList<Action<Timer>> _onFinishAny = new();

    public Timer() { }

    public Timer(float duration, bool beginFinished)
    {
        this.duration = duration;
        elapsedTime = beginFinished ? duration : 0;
        isFinished = beginFinished;
    }

    /// <summary>Raised when a tick or a rewind reaches an end, never by a setter.</summary>
    public event Action<Timer> onFinishAny
    {
        add => _onFinishAny.Add(value);
        remove => _onFinishAny.Remove(value);
    }

    public float Duration
    {
        get => duration;
        set
        {
            duration = Math.Max(0, value);
            Settle();
        }
    }

    public float ElapsedTime
    {
        get => elapsedTime;
        set
        {
            elapsedTime = Math.Max(0, value);
            Settle();
        }
    }

    public float Percentage
    {
        get => elapsedTime / duration;
        set => elapsedTime = duration * value;
    }

    public float InversePercentage
    {
        get => 1 - Percentage;
        set => Percentage = 1 - value;
    }

    public bool IsFinished => isFinished;

    /// <summary>True once for each finish: reading clears it.</summary>
    public bool IsFinishedTrigger
    {
        get
        {
            var finished = isFinishedTrigger;
            isFinishedTrigger = false;
            return finished;
        }
    }

    public bool IsFinishedForward => _isFinishedForward;

    public bool IsFinishedBackward => _isFinishedBackward;

    public bool IsUnscaled
    {
        get => isUnscaled;
        set => isUnscaled = value;
    }

    private float FrameTime => isUnscaled ? Time.UnscaledDelta : Time.Delta;

    public void Reset()
    {
        elapsedTime = 0;
        isFinished = isFinishedTrigger = _isFinishedForward = _isFinishedBackward = false;
    }

    public void Tick(float timeScale) => Advance(FrameTime * timeScale);

    /// <summary>Ticks an interval: returns true, and starts over, when it has finished.</summary>
    public bool TickAndRestart()
    {
        Tick(1);
        if (!isFinished)
            return false;
        Reset();
        return true;
    }

    /// <summary>The tick for owners that run on physics steps.</summary>
    public void TickFixed(float timeScale) =>
        Advance((isUnscaled ? Time.FixedUnscaledDelta : Time.FixedDelta) * timeScale);

    public void Rewind(float timeScale)
    {
        if (isFinished)
            return;
        elapsedTime -= FrameTime * timeScale;
        if (elapsedTime > 0)
            return;
        SetFinishedBackward();
        _onFinishAny.Raise(this);
    }

    public void SetFinishedForward()
    {
        elapsedTime = duration;
        isFinished = isFinishedTrigger = _isFinishedForward = true;
    }

    public void SetFinishedBackward()
    {
        elapsedTime = 0;
        isFinished = isFinishedTrigger = _isFinishedBackward = true;
    }

    private void Advance(float seconds)
    {
        if (isFinished)
            return;
        elapsedTime += seconds;
        if (elapsedTime < duration)
            return;
        SetFinishedForward();
        _onFinishAny.Raise(this);
    }

    /// <summary>Standing exactly on the duration leaves the finished flag as it was.</summary>
    private void Settle()
    {
        if (elapsedTime > duration)
        {
            elapsedTime = duration;
            isFinished = true;
        }
        else if (elapsedTime < duration)
        {
            isFinished = false;
        }
    }
}
