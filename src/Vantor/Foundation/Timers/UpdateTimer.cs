/*
 * Moves an elapsed time between zero and a duration, guided by a direction and by active, paused
 * and finished flags. Reset sets the times and clears the direction, BeginForward or BeginBackward
 * starts a run, and each Update advances it until Finish stops it and raises that direction's
 * callback. Setting Duration or ElapsedTime can also end a run. Pausing is separate from the other
 * flags, so a paused timer stays paused through Reset and needs Continue.
 */
namespace Vantor;

/// <summary>
/// A pausable timer that counts up to its duration or down to zero as its owner updates it, with callbacks. Unlike
/// <see cref="Timer"/>, it finishes forward only after exceeding its duration.
/// </summary>
public sealed class UpdateTimer
{
    [Serialized]
    private bool isActive;

    [Serialized]
    private bool isPaused;

    /// <summary>
    /// Reset clears both direction flags, and the Begin methods set one and clear the other.
    /// </summary>
    [Serialized]
    private bool isBackward;

    [Serialized]
    private bool isForward;

    [Serialized]
    private float elapsedTime;

    /// <summary>Ignores the time scale.</summary>
    [Serialized]
    private bool isUnscaled;

    [Serialized]
    private float timeScale = 1;

    /// <summary>In seconds.</summary>
    [Serialized]
    private float duration = 1;

    [Serialized]
    private bool isFinished;

    /// <summary>
    /// These are plain delegate fields, so assigning one replaces its earlier subscribers, while +=
    /// adds to them.
    /// </summary>
    public Action<UpdateTimer>? OnBackwardFinished;
    public Action<UpdateTimer>? OnForwardFinished;
    public Action<UpdateTimer>? OnPaused;
    public Action<UpdateTimer>? OnUnpaused;
    public Action<UpdateTimer>? OnReset;

    public UpdateTimer() { }

    public UpdateTimer(bool startFromDuration)
        : this(1, startFromDuration) { }

    /// <summary>
    /// Only prepares the timer; it does not run until a Begin method is called.
    /// </summary>
    public UpdateTimer(float duration, bool startFromDuration) => Reset(duration, startFromDuration);

    public bool IsActive => isActive;

    public bool IsPaused => isPaused;

    public bool IsBackward => isBackward;

    public bool IsForward => isForward;

    public bool IsFinished => isFinished;

    public bool IsUnscaled
    {
        get => isUnscaled;
        set => isUnscaled = value;
    }

    public float TimeScale => timeScale;

    public float Duration
    {
        get => duration;
        set
        {
            duration = Math.Max(0, value);
            // Shortening 5 seconds to 3 with 4 elapsed moves the time to 3. That ends a forward
            // run, while a backward run continues from 3.
            if (elapsedTime > duration)
            {
                elapsedTime = duration;
                if (isForward)
                    Finish(OnForwardFinished);
            }
            if (duration > 0)
                return;
            Finish(isForward ? OnForwardFinished : null);
            if (isBackward)
                OnBackwardFinished?.Invoke(this);
        }
    }

    public float ElapsedTime
    {
        get => elapsedTime;
        set
        {
            elapsedTime = Math.Max(0, value);
            if (elapsedTime > duration)
            {
                elapsedTime = duration;
                // The finished check keeps a repeated set beyond the end from raising the callback
                // again.
                if (isForward && !isFinished)
                    Finish(OnForwardFinished);
            }
            // Requires an active run, so setting zero before BeginBackward raises nothing.
            if (elapsedTime == 0 && isBackward && isActive)
                Finish(OnBackwardFinished);
        }
    }

    public float Percentage
    {
        get => elapsedTime / duration;
        // Writes the field directly, without the clamping and finishing of ElapsedTime; the next
        // active Update judges the end.
        set => elapsedTime = duration * value;
    }

    public float InversePercentage
    {
        get => 1 - Percentage;
        set => Percentage = 1 - value;
    }

    public void Reset(bool elapsedTimeToDuration) => Reset(duration, elapsedTimeToDuration);

    public void Reset(float duration, bool elapsedTimeToDuration) =>
        Reset(duration, elapsedTimeToDuration ? duration : 0f);

    /// <summary>
    /// Stores both times unclamped and keeps the time scale and unscaled setting. The callback
    /// comes last, so a handler sees the cleared state and may begin a run.
    /// </summary>
    public void Reset(float duration, float elapsedTime)
    {
        this.duration = duration;
        this.elapsedTime = elapsedTime;
        isActive = isFinished = isBackward = isForward = false;
        OnReset?.Invoke(this);
    }

    public void BeginForward()
    {
        (isForward, isBackward) = (true, false);
        Begin(elapsedTime >= duration);
    }

    public void BeginBackward()
    {
        (isForward, isBackward) = (false, true);
        Begin(elapsedTime <= 0);
    }

    public void ResetAndBegin(bool isBackward)
    {
        // One flag serves both choices: a backward run starts at the duration, a forward run at
        // zero. The parameter hides the field of the same name, which Reset has just cleared.
        Reset(isBackward);
        if (isBackward)
            BeginBackward();
        else
            BeginForward();
    }

    public void Pause()
    {
        // Returning early raises the callback only on a real change.
        if (isPaused)
            return;
        isPaused = true;
        OnPaused?.Invoke(this);
    }

    public void Continue()
    {
        if (!isPaused)
            return;
        isPaused = false;
        OnUnpaused?.Invoke(this);
    }

    /// <summary>The owner calls this once per frame.</summary>
    public void Update()
    {
        if (!isActive || isPaused)
            return;
        var step = (isUnscaled ? Time.UnscaledDelta : Time.Delta) * timeScale;
        if (isForward)
        {
            elapsedTime += step;
            // Reaching the duration exactly keeps the run going: 0.75 + 0.25 with a duration of 1
            // finishes on the next positive step.
            if (elapsedTime <= duration)
                return;
            elapsedTime = duration;
            Finish(OnForwardFinished);
        }
        else if (isBackward)
        {
            elapsedTime -= step;
            if (elapsedTime > 0)
                return;
            elapsedTime = 0;
            Finish(OnBackwardFinished);
        }
    }

    /// <summary>A timer that is already at its end is marked finished without running.</summary>
    private void Begin(bool atEnd)
    {
        // No callback is raised here, so a caller that may begin at the end must check IsFinished.
        isFinished = atEnd;
        if (!atEnd)
            isActive = true;
    }

    private void Finish(Action<UpdateTimer>? callback)
    {
        // The flags change before the callback, so a handler can call ResetAndBegin without its
        // new run being overwritten.
        isActive = false;
        isFinished = true;
        callback?.Invoke(this);
    }
}

/// <summary>An authored event with the timer as its argument.</summary>
public sealed class UpdateTimerEvent : EngineEvent<UpdateTimer>;
