namespace Vantor;

/// <summary>Finishes when the timer elapses.</summary>
public sealed class TimerState : SteppingState
{
    /// <summary>In seconds.</summary>
    [Serialized]
    private float _duration;

    [Serialized]
    private Timer _timer = new(1, false);

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _timer.Duration = _duration;
        _timer.Reset();
        StartSteps(UpdateMode.Update);
    }

    protected override void Step()
    {
        if (_timer.IsFinished)
            return;
        _timer.Tick(1);
        if (_timer.IsFinished)
            FinishIfNot();
    }
}
