namespace Vantor;

/// <summary>Counts toward its duration as its owner ticks it, and raises an event when it finishes.</summary>
public sealed class Timer
{
    /// <summary>In seconds.</summary>
    [Serialized]
    private float duration = 1;

    [Serialized]
    private float elapsedTime;

    [Serialized]
    private bool isFinished;

    /// <summary>Set on finish and cleared when read.</summary>
    [Serialized]
    private bool isFinishedTrigger;

    [Serialized]
    private bool _isFinishedForward;

    [Serialized]
    private bool _isFinishedBackward;

    /// <summary>Ignores the time scale.</summary>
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

    /// <summary>Raised when a tick or rewind finishes the timer, never by a setter.</summary>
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
            ClampElapsedTime();
        }
    }

    public float ElapsedTime
    {
        get => elapsedTime;
        set
        {
            elapsedTime = Math.Max(0, value);
            ClampElapsedTime();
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

    /// <summary>True once per finish; reading it clears it.</summary>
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

    /// <summary>Ticks a repeating interval. Returns true and restarts when it has elapsed.</summary>
    public bool TickAndRestart()
    {
        Tick(1);
        if (!isFinished)
            return false;
        Reset();
        return true;
    }

    /// <summary>Ticks by the physics time step.</summary>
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

    /// <summary>Leaves the finished flag unchanged when the elapsed time equals the duration.</summary>
    private void ClampElapsedTime()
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
