namespace Game;

/// <summary>Stops its main after a while of game time.</summary>
public sealed class RQStopMainAfterTime : MonoStateComponent
{
    [Serialized]
    private float _timeToStop = 2;

    private readonly Action _onUpdate;
    private double _startTime;

    public RQStopMainAfterTime() => _onUpdate = OnUpdate;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _startTime = Time.Now;
        UpdateBehaviour.onUpdate += _onUpdate;
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        UpdateBehaviour.onUpdate -= _onUpdate;
    }

    private void OnUpdate()
    {
        if (Time.Now > _startTime + _timeToStop)
            Main.StopIfNot();
    }
}
