/*
 * Resets its timer on each enter, so that a new entry waits the full delay, then ticks it in every
 * step and stops the main once it has finished.
 */
namespace Vantor;

/// <summary>Stops its actor after a delay.</summary>
public sealed class StopActorAfterTimerState : SteppingState
{
    [Serialized]
    private Timer _timer = new();

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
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
