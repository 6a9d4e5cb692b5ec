namespace Vantor;

/// <summary>Counts a duration down in a variable, then finishes.</summary>
public sealed class VariableTimerState : SteppingState
{
    /// <summary>The starting duration, in seconds.</summary>
    [Serialized]
    private VarField<floatCVK, float> _maxDuration = new();

    /// <summary>Receives the remaining time.</summary>
    [Serialized]
    private VarField<floatCVK, float> _currentDuration = new();

    [Serialized]
    private Timer _timer = new();

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        _maxDuration.Get(_variableBlackboard);
        _currentDuration.Get(_variableBlackboard);
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _currentDuration.Value = _maxDuration.Value;
        _timer.Duration = _maxDuration.Value;
        _timer.Reset();
        StartSteps(UpdateMode.Update);
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _timer.Reset();
    }

    protected override void Step()
    {
        if (_timer.IsFinished)
            return;
        _timer.Tick(1);
        _currentDuration.Value = _timer.Duration - _timer.ElapsedTime;
        if (_timer.IsFinished)
            FinishIfNot();
    }
}
