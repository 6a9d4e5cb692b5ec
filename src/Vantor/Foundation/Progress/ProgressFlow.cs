/*
 * Runs a timed transition that can go either way between two numbers. Initialize must come first,
 * because GetValue divides by DynamicDuration, which is 0 until then. SetToAdvancing and
 * SetToHindering start a run, Update adds frame time and sets the end flags, and GetValue maps the
 * elapsed share through the curve of the current direction. Pause and Continue only switch the
 * state, so a paused run keeps its elapsed time.
 */
namespace Vantor;

public enum ProgressFlowType
{
    Advancing,
    Hindering,
}

public enum ProgressFlowState
{
    Operating,
    Stopped,
}

/// <summary>
/// Animates a value between two numbers, with one curve per direction. Reversing midway takes as long as the run has
/// lasted so far. Idle until the direction is first changed.
/// </summary>
public sealed class ProgressFlow
{
    [Serialized]
    private AnimationCurve advancingCurve = AnimationCurve.EaseInOut(0, 0, 1, 1);

    /// <summary>Easing curve for the reverse direction.</summary>
    [Serialized]
    private AnimationCurve hinderingCurve = AnimationCurve.EaseInOut(0, 0, 1, 1);

    /// <summary>Duration of a full run, in seconds.</summary>
    [Serialized]
    private float duration = 0.5f;

    [Serialized]
    private float fromFloat;

    [Serialized]
    private float toFloat = 1;

    [Serialized]
    private float startingElapsedTime;

    [Serialized]
    private ProgressFlowState startingState;

    [Serialized]
    private ProgressFlowType startingType;

    private ProgressFlowState _state;
    private ProgressFlowType _type;

    public float Duration => duration;

    public float FromFloat => fromFloat;

    public float ToFloat => toFloat;

    /// <summary>Duration of the current run, in seconds.</summary>
    public float DynamicDuration { get; private set; }

    /// <summary>Seconds since the current run began.</summary>
    public float ElapsedTime { get; private set; }

    /// <summary>
    /// Also true right after Initialize, which is what keeps Update idle until a run starts.
    /// </summary>
    public bool IsFinished { get; private set; }

    public bool IsFull { get; private set; }

    public bool IsEmpty { get; private set; }

    /// <summary>
    /// Stays true after the run has finished, because only the state and direction are tested.
    /// </summary>
    public bool IsAdvancing => _state == ProgressFlowState.Operating && _type == ProgressFlowType.Advancing;

    public bool IsHindering => _state == ProgressFlowState.Operating && _type == ProgressFlowType.Hindering;

    public void Initialize()
    {
        DynamicDuration = duration;
        // With a duration of 0.5, a starting time of 0.8 becomes 0.5.
        startingElapsedTime = Math.Max(0, Math.Min(startingElapsedTime, duration));
        ElapsedTime = startingElapsedTime;
        // The second comparison matters when the duration is 0: both results are then false, so
        // the flow starts neither empty nor full.
        var atStart = ElapsedTime == 0 && ElapsedTime != duration;
        // Elapsed time counts from the start of a run, so for a hindering flow 0 means full and
        // the whole duration means empty.
        var atEnd = ElapsedTime == duration && ElapsedTime != 0;
        (IsEmpty, IsFull) = startingType == ProgressFlowType.Advancing ? (atStart, atEnd) : (atEnd, atStart);
        IsFinished = true;
        (_state, _type) = (startingState, startingType);
    }

    /// <summary>The owner calls this once per frame.</summary>
    public void Update()
    {
        if (IsFinished || _state == ProgressFlowState.Stopped)
            return;
        ElapsedTime += Time.Delta;
        IsFinished = ElapsedTime > DynamicDuration;
        // Removes the overshoot of the last frame, so GetValue ends at exactly 1 on the curve.
        if (IsFinished)
            ElapsedTime = DynamicDuration;
        // Any movement clears the flag of the end being left; the other flag is set when the run
        // finishes.
        if (_type == ProgressFlowType.Advancing)
            (IsEmpty, IsFull) = (false, IsFull || IsFinished);
        else
            (IsFull, IsEmpty) = (false, IsEmpty || IsFinished);
    }

    public float GetValue()
    {
        // Hindering swaps the ends. From 0 to 10, a curve value of 0.25 gives 2.5 when advancing
        // and 7.5 when hindering.
        var (curve, from, to) =
            _type == ProgressFlowType.Advancing
                ? (advancingCurve, fromFloat, toFloat)
                : (hinderingCurve, toFloat, fromFloat);
        // The clamp keeps a curve that overshoots from leaving the range between the two ends.
        return from + (to - from) * Math.Clamp(curve.Evaluate(ElapsedTime / DynamicDuration), 0, 1);
    }

    public void SetToAdvancing() => SetDirection(ProgressFlowType.Advancing, IsEmpty);

    public void SetToHindering() => SetDirection(ProgressFlowType.Hindering, IsFull);

    public void Pause() => _state = ProgressFlowState.Stopped;

    public void Continue() => _state = ProgressFlowState.Operating;

    private void SetDirection(ProgressFlowType type, bool fromRest)
    {
        // Repeated calls do not restart a run. A call in the starting direction right after
        // Initialize also has no effect.
        if (_type == type)
            return;
        // With a duration of 0.5, a reversal after 0.2 seconds gets a run of 0.2 seconds. If no
        // time has elapsed, the previous duration is kept, since 0 would make GetValue divide by
        // zero.
        if (fromRest)
            DynamicDuration = duration;
        else if (ElapsedTime != 0)
            DynamicDuration = ElapsedTime;
        ElapsedTime = 0;
        IsFinished = false;
        _type = type;
    }
}
