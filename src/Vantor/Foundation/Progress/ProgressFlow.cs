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
/// A value that flows from one number to another along a curve, and back along a second one. It can turn at any time;
/// the way back then takes as long as the way so far. It rests until it is first turned.
/// </summary>
public sealed class ProgressFlow
{
    [Serialized]
    private AnimationCurve advancingCurve = AnimationCurve.EaseInOut(0, 0, 1, 1);

    [Serialized]
    private AnimationCurve hinderingCurve = AnimationCurve.EaseInOut(0, 0, 1, 1);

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

    /// <summary>Length of the current run.</summary>
    public float DynamicDuration { get; private set; }

    /// <summary>Time into the current run.</summary>
    public float ElapsedTime { get; private set; }

    public bool IsFinished { get; private set; }

    public bool IsFull { get; private set; }

    public bool IsEmpty { get; private set; }

    public bool IsAdvancing => _state == ProgressFlowState.Operating && _type == ProgressFlowType.Advancing;

    public bool IsHindering => _state == ProgressFlowState.Operating && _type == ProgressFlowType.Hindering;

    public void Initialize()
    {
        DynamicDuration = duration;
        startingElapsedTime = Math.Max(0, Math.Min(startingElapsedTime, duration));
        ElapsedTime = startingElapsedTime;
        var atStart = ElapsedTime == 0 && ElapsedTime != duration;
        var atEnd = ElapsedTime == duration && ElapsedTime != 0;
        (IsEmpty, IsFull) = startingType == ProgressFlowType.Advancing ? (atStart, atEnd) : (atEnd, atStart);
        IsFinished = true;
        (_state, _type) = (startingState, startingType);
    }

    /// <summary>To be called by the owner once a frame.</summary>
    public void Update()
    {
        if (IsFinished || _state == ProgressFlowState.Stopped)
            return;
        ElapsedTime += Time.Delta;
        IsFinished = ElapsedTime > DynamicDuration;
        if (IsFinished)
            ElapsedTime = DynamicDuration;
        if (_type == ProgressFlowType.Advancing)
            (IsEmpty, IsFull) = (false, IsFull || IsFinished);
        else
            (IsFull, IsEmpty) = (false, IsEmpty || IsFinished);
    }

    public float GetValue()
    {
        var (curve, from, to) =
            _type == ProgressFlowType.Advancing
                ? (advancingCurve, fromFloat, toFloat)
                : (hinderingCurve, toFloat, fromFloat);
        return from + (to - from) * Math.Clamp(curve.Evaluate(ElapsedTime / DynamicDuration), 0, 1);
    }

    public void SetToAdvancing() => Turn(ProgressFlowType.Advancing, IsEmpty);

    public void SetToHindering() => Turn(ProgressFlowType.Hindering, IsFull);

    public void Pause() => _state = ProgressFlowState.Stopped;

    public void Continue() => _state = ProgressFlowState.Operating;

    private void Turn(ProgressFlowType type, bool fromRest)
    {
        if (_type == type)
            return;
        if (fromRest)
            DynamicDuration = duration;
        else if (ElapsedTime != 0)
            DynamicDuration = ElapsedTime;
        ElapsedTime = 0;
        IsFinished = false;
        _type = type;
    }
}
