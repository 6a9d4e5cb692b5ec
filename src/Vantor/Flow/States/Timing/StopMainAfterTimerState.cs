namespace Vantor;

/// <summary>Stops its main when the timer elapses.</summary>
public sealed class StopMainAfterTimerState : SteppingState
{
    [Serialized]
    private Timer _timer = new();

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        if (!HasMain)
            return;
        _timer.Reset();
        StartSteps(UpdateMode.Update);
    }

    protected override void Step()
    {
        _timer.Tick(1);
        if (_timer.IsFinished)
            Main.StopIfNot();
    }
}
