namespace Game;

/// <summary>Stops its main after a while of game time.</summary>
public sealed class RQStopMainAfterTime : SteppingState
{
    [Serialized]
    private float _timeToStop = 2;

    private double _startTime;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _startTime = Time.Now;
        StartSteps(UpdateMode.Update);
    }

    protected override void Step()
    {
        if (Time.Now > _startTime + _timeToStop)
            Main.StopIfNot();
    }
}
