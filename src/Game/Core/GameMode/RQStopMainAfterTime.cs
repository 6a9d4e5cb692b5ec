namespace Game;

/// <summary>Stops its main after a delay in scaled time.</summary>
public sealed class RQStopMainAfterTime : SteppingState
{
    /// <summary>Seconds.</summary>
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
